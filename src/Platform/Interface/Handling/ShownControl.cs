using SkiaSharp;

namespace Zorvanta.Platform.Interface.Handling;

/// <summary>A control on the screen: its box, and the part of it that can be touched.</summary>
/// <param name="IsMain">Whether it is what most players want to press here.</param>
public readonly record struct ShownControl(
    ControlName Name,
    SKRect Box,
    SKRect Reach,
    bool IsEnabled,
    KeptDirections Keeps,
    string? WhyNot,
    bool IsMain
)
{
    /// <summary>A greyed control takes the focus only to say why it is greyed.</summary>
    public bool TakesFocus => IsEnabled || WhyNot != null;
}
