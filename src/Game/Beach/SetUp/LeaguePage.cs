/*
 * Lets the player choose a side, overs and difficulty for a new beach league, and shows the prize
 * that they give. The controls return their changes while they are drawn, so DrawContent compares
 * the choices after drawing with those from before. On a difference WriteChoices works out the
 * prize and stores everything for the league. Opening the page stores the first choices in the
 * same way, so NEXT only has to load the fixtures.
 */
using SkiaSharp;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Tournaments.Kinds;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Beach.SetUp;

/// <summary>
/// The choices for a new beach league, and its prize. Only this page stores the prize, so a league in progress keeps the one that it began
/// with.
/// </summary>
sealed class LeaguePage : BeachPage
{
    // The prizes are those of the Asian Cup, without the first.
    static readonly SetUpOptions options = new(
        ["ODI"],
        [5, 10, 20],
        [GameData.DIFF_MEDIUM, GameData.DIFF_HARD],
        GameData.ASIA_CUP_REWARD_COINS[1..]
    )
    {
        FirstDifficulty = GameData.DIFF_MEDIUM,
    };

    readonly ToggleRow oversRow = ToggleRow.Overs([.. options.Overs]);
    readonly ToggleRow difficultyRow = ToggleRow.Difficulty([.. options.Difficulties]);

    int overs = options.FirstOvers;
    int difficulty = options.FirstDifficulty;
    int playerTeamIndex;
    int prize;

    protected override string Title => "BEACH LEAGUE";
    protected override string Note => "Choose your side";

    KVR_MatchSettingsManager Manager => field ??= Require<KVR_MatchSettingsManager>();

    public override void GoBack() => Manager.LoadHome();

    /// <summary>
    /// Without this, a player who goes on without touching anything would leave the shown choices
    /// and the prize unstored.
    /// </summary>
    protected override void OnOpened() => WriteChoices();

    protected override void DrawContent(Ui ui, Box content)
    {
        var before = (playerTeamIndex, overs, difficulty);
        using (Enter(from: -900))
            Manager.Player.Show(ui, content.Column(0, 2, Space.Gap));
        using (Enter(order: 1, from: Space.Margin))
        {
            var column = content.Column(1, 2, Space.Gap);
            // Show returns null when no other value was pressed, and the old one is then kept. The
            // rows are cut from the bottom, difficulty first, and what is left of the column holds
            // the prize.
            difficulty = difficultyRow.Show(ui, difficulty, column.CutBottom(Space.Large)) ?? difficulty;
            overs = oversRow.Show(ui, overs, column.CutBottom(Space.Large, Space.Gap)) ?? overs;
            ui.Show(new SandLook(), column);
            ui.Show(new PrizeLook(prize), column);
        }
        // The comparison comes after all controls. A change from 5 to 10 overs makes the tuples
        // differ and the prize is worked out again, but PrizeLook has been drawn by then and shows
        // it in the next frame.
        if (before != (Manager.Player.Index, overs, difficulty))
            WriteChoices();
        if (ui.NextButton())
            Manager.LoadFixtures();
    }

    void WriteChoices()
    {
        playerTeamIndex = Manager.Player.Index;
        prize = options.PrizeFor(overs, difficulty, matches: 0);
        // This stores the opponent carousel's team too, although the page shows only the player's.
        Manager.WriteTeams();
        MatchSetup.Choose(Host.Preferences, overs: overs, difficulty: difficulty);
        Host.Preferences.Set(TournamentKinds.Plc.PrizeKey, prize);
    }

    readonly record struct PrizeLook(int Coins) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            float cup = width * 0.25f;
            float words = width * 0.5f;
            canvas.Box(0, 0, width, height, Brush.Glow(cup, height / 2, height * 0.48f, BeachStyle.Lagoon.Fade(0.7f)));
            canvas.Lift(12, 0.3f);
            canvas.Trophy(GameData.CUP_PLC, cup, height / 2, height * 0.72f);
            canvas.Restore();
            canvas.Write("THE WINNER TAKES", words, height * 0.3f, Face.Action, Tone.Raised);
            // The words begin at half the width, so the number may use the other half less the
            // wide margin.
            canvas.Write($"{Coins}", words, height * 0.48f, Face.Hero, Tone.Night, maxWidth: width - words - Space.Wide);
            canvas.Coin(words + 28, height * 0.68f, 28);
            canvas.Write("COINS", words + 72, height * 0.68f, Face.Head, Tone.Night);
        }
    }
}
