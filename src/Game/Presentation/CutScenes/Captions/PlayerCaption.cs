/*
 * Lays out a name plate with optional runs, figures and duck. The static methods fill the record
 * from a player, a career or a batsman's card, and Show decides by what is empty or unset which
 * parts appear. It works upwards from the bottom of the room: the strip is cut off first, then the
 * plate and the score share the row above.
 */
using System.Globalization;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;

namespace Zorvanta.Game.Presentation.CutScenes.Captions;

/// <summary>A player's name at the foot of the picture, with what there is to say of him.</summary>
sealed record PlayerCaption(TeamBadge Team, string Name, string Country, string Note) : ICaption
{
    const float PlateWidth = 940;
    const float PlateHeight = 136;
    const float ScoreWidth = 260;
    const float StripHeight = 60;
    const float DuckSize = 150;
    /// <summary>
    /// Takes the lean over the plate's height off a gap of 4, so that the slanted ends stand that
    /// far apart.
    /// </summary>
    const float Seam = 4 - PlateHeight * Space.Lean;

    /// <summary>The one number that counts, beside his name.</summary>
    public string Score { get; init; } = "";
    public (string Label, string Value)[] Figures { get; init; } = [];
    public bool HasDuck { get; init; }

    float Width => Score == "" ? PlateWidth : PlateWidth + ScoreWidth + Seam;

    public static PlayerCaption OfBatsman(TeamBadge team, XMLGamePlayers.Player batsman) =>
        new(team, batsman.name, batsman.country, batsman.battingStyle.ToUpperInvariant() + " HAND BATSMAN");

    public static PlayerCaption OfBowler(TeamBadge team, XMLGamePlayers.Player bowler) =>
        new(team, bowler.name, bowler.country, $"{bowler.bowlingStyle} ARM {bowler.bowlingType} BOWLER".ToUpperInvariant());

    /// <summary>
    /// Country and note are empty, so NamePlateLook centres the name in the height.
    /// </summary>
    public static PlayerCaption OfCareer(TeamBadge team, string name, CareerFigures career) =>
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

    /// <summary>
    /// A batsman who has faced no ball gets a strike rate of 0.0, whatever the card holds.
    /// </summary>
    public static PlayerCaption OfCard(TeamBadge team, BatsmanScore card) =>
        new(team, card.name, card.country, CardWords.Of(card.wicketBy))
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

    public void Show(Ui ui, Box room, float age)
    {
        // CutBottom shrinks the room, so the plate lands above the strip; without figures it sits
        // at the very bottom.
        if (Figures.Length > 0)
            using (Arrive(ui, age, order: 4))
                ui.Show(new FigureStripLook(Figures), room.CutBottom(StripHeight, gap: 4).AtLeft(Width - PlateHeight * Space.Lean));
        var row = room.AtBottom(PlateHeight);
        var plate = row.CutLeft(PlateWidth, gap: Seam);
        if (Score != "")
            using (Arrive(ui, age, order: 3))
                ui.Show(new RunsLook(Score), row.CutLeft(MathF.Max(ScoreWidth, Face.Hero.Measure(Score) + 80)));
        // The duck moves 170 units a second, so after two seconds it is 340 from the plate's left
        // end.
        if (HasDuck)
            ui.Show(new DuckLook(), Waddle(plate, age), Ease.Part(age, 0.4f, TransitionTimes.Enter));
        using (Arrive(ui, age, order: 0))
            ui.Show(new NamePlateLook(Team, Name, Country, Note), plate);
    }

    /// <summary>
    /// The caller's using block ends the shift, so that each part has its own: order 0 for the
    /// plate, 3 for the score, 4 for the strip.
    /// </summary>
    static Shift Arrive(Ui ui, float age, int order)
    {
        // From beyond the edge: what fades in lets half a man shine through.
        return ui.Shift(Ease.Enter(age, order, -ui.Window.Width).Away);
    }

    // Along the top of the plate, on its way off.
    static Box Waddle(Box plate, float age) =>
        new(plate.Left + age * 170, plate.Top - DuckSize - 8 * MathF.Abs(MathF.Sin(age * 7)), DuckSize, DuckSize);

    /// <summary>
    /// The invariant culture keeps the point in 87.50 whatever the system's language.
    /// </summary>
    static string Text(IFormattable number, string? format = null) => number.ToString(format, CultureInfo.InvariantCulture);
}
