using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Match.Screens.Boards;

/// <summary>A batsman's line of the scorecard.</summary>
readonly record struct BattingRow(ScoreBoardItem Item, SKColor Color) : ILook
{
    const float Name = 36;
    const float How = 400;
    const float Runs = 836;
    const float Balls = 912;
    const float Fours = 982;
    const float Sixes = 1046;
    const float Rate = 1142;

    public void Paint(SKCanvas canvas, float width, float height)
    {
        bool hasBatted = Item.WicketInfo != "";
        float y = height / 2;
        canvas.Slab(0, 0, width, height, Item.IsIn ? Tone.Raised : Tone.Panel.Fade(hasBatted ? 0.94f : 0.6f), leftLeans: false);
        if (Item.IsIn)
            canvas.Box(0, 0, Space.Tight, height, Color);
        canvas.Write(Item.PlayerName, Name, y, Face.Row, hasBatted ? Tone.Chalk : Tone.Muted, maxWidth: How - Name - Space.Near);
        if (!hasBatted)
            return;
        canvas.Write(CardWords.Of(Initials.Of(Item.WicketInfo)), How, y, Face.Label, Tone.Muted, maxWidth: Runs - How - 72);
        canvas.Write($"{Item.Runs}", Runs, y, Face.Figure, Tone.Chalk, Align.Right);
        canvas.Write($"{Item.Balls}", Balls, y, Face.Row, Tone.Muted, Align.Right);
        canvas.Write($"{Item.Fours}", Fours, y, Face.Row, Tone.Muted, Align.Right);
        canvas.Write($"{Item.Sixers}", Sixes, y, Face.Row, Tone.Muted, Align.Right);
        canvas.Write(Item.StrikeRate, Rate, y, Face.Row, Tone.Muted, Align.Right);
    }

    public readonly record struct Headings : ILook
    {
        static readonly (string Text, float X)[] figures = [("R", Runs), ("B", Balls), ("4s", Fours), ("6s", Sixes), ("SR", Rate)];

        public void Paint(SKCanvas canvas, float width, float height)
        {
            canvas.Write("BATSMAN", Name, height / 2, Face.Label, Tone.Muted);
            foreach (var (text, x) in figures)
                canvas.Write(text, x, height / 2, Face.Label, Tone.Muted, Align.Right);
        }
    }

    /// <summary>Extras or the total.</summary>
    public readonly record struct Sum(string Title, string Value, bool IsStrong) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            var color = IsStrong ? Tone.Chalk : Tone.Muted;
            canvas.Slab(0, 0, width, height, Tone.Night.Fade(0.7f), leftLeans: false);
            canvas.Write(Title, Name, height / 2, Face.Row, color);
            canvas.Write(Value, How, height / 2, IsStrong ? Face.Figure : Face.Row, color);
        }
    }
}
