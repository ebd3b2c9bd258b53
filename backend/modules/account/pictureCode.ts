/*
 * Draws a code of digits as a grey picture, one cell of 7 by 9 dots for each digit.
 */
import { png } from './png'

/**
 * The place in the list is the digit; each has seven rows of five dots, with 1 for ink.
 */
const DIGITS = [
  '01110 10001 10011 10101 11001 10001 01110',
  '00100 01100 00100 00100 00100 00100 01110',
  '01110 10001 00001 00010 00100 01000 11111',
  '11111 00010 00100 00010 00001 10001 01110',
  '00010 00110 01010 10010 11111 00010 00010',
  '11111 10000 11110 00001 00001 10001 01110',
  '00110 01000 10000 11110 10001 10001 01110',
  '11111 00001 00010 00100 01000 01000 01000',
  '01110 10001 10001 01110 10001 10001 01110',
  '01110 10001 10001 01111 00001 00010 01100',
].map((rows) => rows.split(' '))

const DOT = 5
const CELL = 7 * DOT
const HEIGHT = 9 * DOT

const isInk = (code: string, x: number, y: number) => {
  // With 35 pixels to a cell, x = 47 falls in the second digit.
  const digit = DIGITS[Number(code[Math.floor(x / CELL)])]
  // Taking 1 off leaves an empty edge of one dot; places outside the digit are undefined and so
  // stay paper.
  return digit?.[Math.floor(y / DOT) - 1]?.[Math.floor((x % CELL) / DOT) - 1] === '1'
}

/** Digits for a person to read. */
export const pictureOfCode = (code: string) => png(code.length * CELL, HEIGHT, (x, y) => isInk(code, x, y), [40, 235])
