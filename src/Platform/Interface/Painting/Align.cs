namespace Zorvanta.Platform.Interface.Painting;

/// <summary>Which end or middle of a text stands at its place.</summary>
public enum Align
{
    Left,
    Center,
    Right,
}
