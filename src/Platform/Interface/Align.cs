namespace Zorvanta.Platform.Interface;

/// <summary>Which end or middle of a text stands at its place.</summary>
public enum Align
{
    Left,
    Center,
    Right,
}
