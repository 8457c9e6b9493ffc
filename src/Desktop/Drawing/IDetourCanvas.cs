namespace Zorvanta.Desktop.Drawing;

/// <summary>A canvas on which a picture is drawn first, with more or fewer pixels than the target to which it is then brought.</summary>
interface IDetourCanvas
{
    /// <summary>Begins a picture for a target. Returns what to draw on.</summary>
    Target For(Target final);

    void CopyTo(Target final);
}
