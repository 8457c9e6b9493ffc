/*
 * Numbers the rows of Voice's formant table, so order matters.
 */
namespace Zorvanta.Tools.Sounds.Crowd;

enum Vowel
{
    Ah,
    Oh,
    Eh,
    Ee,
    Oo,
    Uh,
}
