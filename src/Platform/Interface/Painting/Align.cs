/*
 * Says whether x is a text's left end, middle or right end.
 */
namespace Zorvanta.Platform.Interface.Painting;

public enum Align
{
    Left,
    Center,
    Right,
}
