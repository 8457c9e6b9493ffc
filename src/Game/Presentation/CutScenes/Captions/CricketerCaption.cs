using System.Globalization;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Presentation.CutScenes.Captions;

/// <summary>A cricketer's name at the foot of the picture, with what there is to say about him.</summary>
sealed record CricketerCaption(TeamBadge Team, string Name, string Country, string Note) : ICaption
{
    // The plate takes less than half of the picture's width, because the rest belongs to him.
    const float PlateWidth = 740;

    const float PlateHeight = 120;
    const float ScoreWidth = 200;
    const float StripHeight = 52;
    const float Gap = 4;
    const float DuckSize = 140;

    // Between two plates side by side. Their boxes overlap, because their ends lean.
    const float LeaningGap = Gap - PlateHeight * Space.Lean;

    public string Score { get; init; } = "";
    public (string Label, string Value)[] Figures { get; init; } = [];
    public bool HasDuck { get; init; }

    /// <summary>Whether the caption is on the right, beside the skip button, because he stands on the left.</summary>
    public bool IsAtRight { get; init; }

    float Width => Score == "" ? PlateWidth : PlateWidth + LeaningGap + MathF.Max(ScoreWidth, Face.Hero.Measure(Score) + 64);

    public static CricketerCaption OfBatsman(TeamBadge team, XMLGamePlayers.Player batsman) =>
        new(team, batsman.name, batsman.country, batsman.battingStyle.ToUpperInvariant() + " HAND BATSMAN");

    public static CricketerCaption OfBowler(TeamBadge team, XMLGamePlayers.Player bowler) =>
        new(team, bowler.name, bowler.country, $"{bowler.bowlingStyle} ARM {bowler.bowlingType} BOWLER".ToUpperInvariant());

    public static CricketerCaption OfCareer(TeamBadge team, string name, CareerFigures career) =>
        new(team, name, "", "")
        {
            Figures =
            [
                ("MATCHES", Text(career.Matches)),
                ("RUNS", Text(career.Runs)),
                ("STRIKE RATE", Text(career.StrikeRate, "0.00")),
                ("AVERAGE", Text(career.Average, "0.00")),
                ("BEST", career.Best is "" or null ? "-" : career.Best),
            ],
        };

    public static CricketerCaption OfCard(TeamBadge team, BatsmanScore card) =>
        new(team, card.name, card.country, CardWords.Of(Initials.Of(card.wicketBy)))
        {
            Score = Text(card.runs),
            Figures =
            [
                ("BALLS", Text(card.balls)),
                ("FOURS", Text(card.fours)),
                ("SIXES", Text(card.sixes)),
                ("STRIKE RATE", Text(card.balls > 0 ? card.strikeRate : 0, "0.0")),
            ],
        };

    public Box Place(Box room)
    {
        if (IsAtRight)
            room.CutRight(SkipPrompt.ButtonWidth, Space.Gap);
        var row = room.AtBottom(PlateHeight + (Figures.Length > 0 ? StripHeight + Gap : 0));
        return IsAtRight ? row.AtRight(Width) : row.AtLeft(Width);
    }

    public void Show(Ui ui, Box room, float age)
    {
        // the caption is there at once and only moves a little, because nobody can read half a name
        using var settling = ui.Shift(Ease.Enter(age, distance: -Space.Gap).Away);
        var row = Place(room);
        if (Figures.Length > 0)
            ui.Show(new FigureStripLook(Figures), row.CutBottom(StripHeight, Gap).AtLeft(row.Width - PlateHeight * Space.Lean));
        var plate = row.CutLeft(PlateWidth, LeaningGap);
        if (Score != "")
            ui.Show(new RunsLook(Score), row);
        if (HasDuck)
            ui.Show(new DuckLook(), Waddle(plate, age));
        ui.Show(new NamePlateLook(Team, Name, Country, Note), plate);
    }

    // The duck walks off along the top of the plate.
    static Box Waddle(Box plate, float age) =>
        new(plate.Left + age * 170, plate.Top - DuckSize - 8 * MathF.Abs(MathF.Sin(age * 7)), DuckSize, DuckSize);

    static string Text(IFormattable number, string? format = null) => number.ToString(format, CultureInfo.InvariantCulture);
}
