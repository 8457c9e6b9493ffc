/*
 * Lets the player call heads or tails, flies the coin and then offers what the result allows. The
 * result is drawn at the moment of the call, and the side on which the coin lands is derived from
 * it, so the animation decides nothing. DrawContent moves through three states by result and
 * Flight: the call, the flight and the decision. The toss is kept in the preferences as text, and
 * OnOpened restores it from there. Who bats first goes into the match set-up, from which the squad
 * page reads it.
 */
using SkiaSharp;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.SetUp;
using Zorvanta.Game.Match.Screens.Toss;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.Beach.MatchDay;

/// <summary>The toss. <see cref="TossOdds"/> decides it, and the coin shows the result.</summary>
sealed class TossPage : BeachPage
{
    const float FlightSeconds = 1.1f;
    const float FlightHeight = 110;
    const float CoinSize = 260;
    const float ChoicesWidth = 1160;
    const float ChoiceHeight = 200;
    const int HalfTurns = 6;
    const int StepsPerHalfTurn = 6;

    /// <summary>
    /// DrawDecide looks up the outcome here without a check, so a new TossResult needs a text too.
    /// </summary>
    static readonly Dictionary<TossResult, string> txtTossResult = new()
    {
        [TossResult.Won] = "YOU HAVE WON THE TOSS! SELECT YOUR CHOICE",
        [TossResult.OpponentBats] = "OPPONENT HAS WON THE TOSS AND DECIDED TO BAT FIRST!",
        [TossResult.OpponentBowls] = "OPPONENT HAS WON THE TOSS AND DECIDED TO BOWL FIRST!",
    };

    PairingLook pairing;
    /// <summary>
    /// Null means that no toss has been made. Flight then stays at 0 and the page asks for a call.
    /// </summary>
    TossResult? result;
    TossPicture landsOn = TossPicture.Heads;
    float calledAt;
    string beach = "";

    protected override string Title => "TOSS";
    protected override string Note => beach;

    MatchDayManager Manager => Require<MatchDayManager>();

    /// <summary>From 0 before the toss to 1 after it.</summary>
    float Flight => result == null ? 0 : Ease.Part(Age, calledAt, FlightSeconds);

    public override void GoBack() => Manager.OpenPage<BeachesPage>();

    protected override void OnOpened()
    {
        // At an Age of 0 the time since the call is 0 - (-1.1) = 1.1 seconds, which is the whole
        // flight. RestoreToss can then set a result without starting the coin.
        calledAt = -FlightSeconds; // A toss that was kept is shown as it ended, without the flight.
        RestoreToss();
        pairing = Pairing.Of(Require<XMLGamePlayers>());
        beach = GroundAndSky.BeachName(ChosenGround.BeachNumber(Host.Preferences));
    }

    protected override void DrawContent(Ui ui, Box content)
    {
        using var enter = Enter();
        ui.Show(pairing, content.CutTop(Pairing.Height, Space.Gap));
        var column = content.CenteredAcross(ChoicesWidth);
        var choices = column.CutBottom(ChoiceHeight, Space.Gap);
        var message = column.CutBottom(Space.Large, Space.Gap);
        DrawCoin(ui, column.AtBottom(CoinSize).CenteredAcross(CoinSize));
        // While the coin is in the air no choice is drawn and the focus is cleared.
        if (result is not { } outcome)
            DrawCall(ui, message, choices);
        else if (Flight >= 1)
            DrawDecide(ui, outcome, message, choices);
        else
            ui.Focus = default;
    }

    void DrawCall(Ui ui, Box message, Box choices)
    {
        Say(ui, "YOUR CALL", message);
        if (TossChoice.Show(ui, TossPicture.Heads, "HEADS", Half(choices, 0)))
            OnTossSelected(TossPicture.Heads, otherSide: TossPicture.Tails);
        else if (TossChoice.Show(ui, TossPicture.Tails, "TAILS", Half(choices, 1)))
            OnTossSelected(TossPicture.Tails, otherSide: TossPicture.Heads);
    }

    void DrawDecide(Ui ui, TossResult outcome, Box message, Box choices)
    {
        Say(ui, txtTossResult[outcome], message);
        if (outcome != TossResult.Won)
        {
            var row = choices.AtTop(Space.Large).CenteredAcross(960);
            if (ui.Button("CHANGE THE DECISION", row.Column(0, 2), icon: Icon.Film))
                Manager.OnWatchVideoChangeDecisionClicked();
            if (ui.Button("NEXT", row.Column(1, 2), Weight.Primary, Icon.Next))
                Manager.OpenTeamsPanel();
        }
        else if (TossChoice.Show(ui, TossPicture.Bat, "BAT", Half(choices, 0)))
            Choose(bats: true);
        else if (TossChoice.Show(ui, TossPicture.Ball, "BOWL", Half(choices, 1)))
            Choose(bats: false);
    }

    void OnTossSelected(TossPicture call, TossPicture otherSide)
    {
        result = Manager.Odds.Draw();
        calledAt = Age;
        // The picture follows the result: a player who calls heads and loses sees tails.
        landsOn = result == TossResult.Won ? call : otherSide;
        // The text is two names with a space between them, such as "Won Heads". RestoreToss splits
        // it at the space, so both must change together.
        KeptToss.Keep(Host.Preferences, $"{result} {landsOn}");
        StoreOpponentsChoice();
        Host.Preferences.Save();
    }

    // A toss that was made before the game was closed isn't repeated.
    void RestoreToss()
    {
        string[] toss = KeptToss.Read(Host.Preferences).Split(' ');
        // A result that the page already holds ends the method here, so reopening the page doesn't
        // store the opponent's choice again. Split returns at least one part, so both indexes
        // exist even for an empty text, and text that doesn't parse leaves the page waiting for a
        // call.
        if (result != null || !Enum.TryParse(toss[0], out TossResult kept) || !Enum.TryParse(toss[^1], out TossPicture side))
            return;
        (result, landsOn) = (kept, side);
        StoreOpponentsChoice();
    }

    /// <summary>If the opponent has won, the result contains his choice.</summary>
    void StoreOpponentsChoice()
    {
        // OpponentBats stores false and OpponentBowls stores true. After a win nothing is stored
        // until the player chooses.
        if (result != TossResult.Won)
            MatchSetup.Choose(Host.Preferences, playerBatsFirst: result != TossResult.OpponentBats);
    }

    void Choose(bool bats)
    {
        MatchSetup.Choose(Host.Preferences, playerBatsFirst: bats);
        Manager.OpenTeamsPanel();
    }

    // The coin turns in a few steps, so that few pictures have to be painted.
    void DrawCoin(Ui ui, Box box)
    {
        float flight = Flight;
        // Six half turns of six steps make 36 steps, and the remainder by 12 repeats each full
        // turn. Halfway, 18 % 12 = 6 shows the other side. At the end, 36 % 12 = 0 shows landsOn,
        // which holds only while HalfTurns is even.
        int step = (int)(flight * HalfTurns * StepsPerHalfTurn) % (2 * StepsPerHalfTurn);
        // The height is a parabola, zero at both ends. At a flight of 0.5 it is 4 * 110 * 0.25 =
        // 110, the full FlightHeight.
        ui.Show(new CoinLook(landsOn, step), box.Moved(0, -4 * FlightHeight * flight * (1 - flight)));
    }

    static Box Half(Box choices, int index) => choices.Column(index, 2, Space.Near - ChoiceHeight * Space.Lean);

    static void Say(Ui ui, string text, Box box)
    {
        ui.Show(new SandLook(), box);
        ui.Write(text, box.Inset(Space.Gap, 0).Moved(0, -4), Face.Head, Tone.Night, Align.Center);
    }

    readonly record struct CoinLook(TossPicture Top, int Step) : ILook
    {
        public static float Bleed => 48;

        public void Paint(SKCanvas canvas, float width, float height)
        {
            float facingUs = MathF.Cos(MathF.PI * Step / StepsPerHalfTurn);
            // Top is seen while the cosine isn't negative. With Top as tails and Step 6 the cosine
            // is -1, both comparisons are false and therefore equal, and heads is painted.
            bool showsHeads = (facingUs >= 0) == (Top == TossPicture.Heads);
            canvas.Lift(14);
            canvas.Translate(width / 2, height / 2);
            // At step 3 the coin is edge-on and the cosine is about 0. The lower limit keeps a
            // thin line visible instead of nothing.
            canvas.Scale(1, MathF.Max(MathF.Abs(facingUs), 0.08f));
            TossChoice.PaintCoin(canvas, showsHeads ? TossPicture.Heads : TossPicture.Tails, 0, 0, width / 2);
            canvas.Restore();
        }
    }
}
