namespace Zorvanta.Platform.Screens;

/// <summary>Where a screen lies among the others.</summary>
public enum ScreenLayer
{
    /// <summary>A whole page. It is open from the start of its scene.</summary>
    Page,

    /// <summary>Lies above whatever opened before, and takes all input. It is closed until somebody opens it.</summary>
    Panel,

    /// <summary>A display over a page or over live play. It is open from the start, blocks nothing and has no way back.</summary>
    Overlay,
}
