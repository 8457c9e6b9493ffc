using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Platform.Interface;

namespace Zorvanta.Desktop.Interface.Style;

/// <summary>The crests of all clubs, a league after the other, large and as small as a list shows them.</summary>
static class CrestPage
{
    static readonly string[] ids = [.. Crests.Ids];

    public static void Show(Ui ui)
    {
        ui.Ground(Tone.Raised);
        ui.Header("CRESTS", "A shield, two colours and a sign");
        for (int i = 0; i < ids.Length; i++) ui.Show(new Cell(ids[i], Colors(i)), Space.Margin + i % 14 * 129, 160 + i / 14 * 152, 128, 150);
    }

    static TeamColors Colors(int i)
    {
        ReadOnlySpan<uint> pairs = [0x1546D6, 0xFF9A1F, 0xD4152C, 0xFFD257, 0x0B8F7A, 0xFFFFFF, 0x5B2BC9, 0xF5D547, 0x1D2B53, 0x57D2FF,
            0xC75A12, 0x1E1A2E, 0xF2C21B, 0x14532D, 0xE23D8F, 0x1B1140, 0xE8ECF2, 0x0B2A6F];
        return new(new(pairs[i % 9 * 2] | 0xFF000000), new(pairs[i % 9 * 2 + 1] | 0xFF000000));
    }

    readonly record struct Cell(string Id, TeamColors Colors) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Crest(Id, Colors, 6, 0, 104);
            canvas.Crest(Id, Colors, 6, 112, 32);
            canvas.Write(Id, 46, 128, Face.Label, Tone.Muted);
        }
    }
}
