/*
 * Draws the duel's overlay anew in each frame from the state of the duel, its two waits and the
 * shown score. Draw first works out whether the player waits and whether the scores belong on the
 * screen, then passes both through ui.Opened, whose values drive the fades and slides. The striker
 * and the buttons follow only while the scores are shown. Between frames the screen itself keeps
 * just the open question and the last waiting plate; the components it reads are looked up at
 * first use and then kept.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Confidence;
using Zorvanta.Game.Match.Scorecard;
using Zorvanta.Game.Match.Screens.Hud;
using Zorvanta.Game.Multiplayer.Emojis;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Multiplayer.Contest;

/// <summary>Shows both scores of a duel in place of the score strip, and what the player waits for.</summary>
sealed class DuelHud() : Screen(ScreenLayer.Overlay)
{
    const float NameWidth = 264;
    const float ScoreWidth = 236;
    const float OverWidth = 256;
    /// <summary>
    /// Caps the size of a ball, so that a short over doesn't fill its box with huge ones.
    /// </summary>
    const float WidestBall = 38;
    const float EmojiSize = 168;

    static readonly Icon flag = new("Forfeit", "M4 2 H6.4 V22 H4 Z M8 3.5 H21 L17.5 8.5 L21 13.5 H8 Z");
    static readonly Shortcut forfeitKey = new(Key.Escape, PadButton.Start);
    static readonly Shortcut emojiKey = new(Key.T, PadButton.Y);

    /// <summary>
    /// Kept so that Draw can close a question that is still open when the duel ends.
    /// </summary>
    MessageBox? question;
    DuelLooks.Waiting waitingPlate;

    MultiplayerGameManager Duel => field ??= Require<MultiplayerGameManager>();

    FirstBallWait FirstBallWait => field ??= Require<FirstBallWait>();

    TurnWait TurnWait => field ??= Require<TurnWait>();

    EmojiExchange Emojis => field ??= Require<EmojiExchange>();

    ConfidenceMeterUI Confidence => field ??= Require<ConfidenceMeterUI>();

    ShownScore ShownScore => field ??= Require<ShownScore>();

    protected override void Draw(Ui ui)
    {
        // Any of three waits counts: for the other's first ball, for his turn, or for the end of
        // his innings. A wait brings up the scores even if the match has hidden them, but an
        // outcome hides them in any case.
        bool waits = FirstBallWait.IsPlayerWaiting || TurnWait.IsOn || Duel.AwaitsInnings;
        bool isShown = (Duel.IsScoreShown || waits) && Duel.Outcome == null;
        if (Duel.Outcome != null)
            question?.Close();
        if (waits) // The plate keeps its words while it fades out.
            waitingPlate = PlateOfWait();
        // Comes before the scores, so that its dimming is not painted over them.
        DrawWait(ui, ui.Opened("duel wait", waits));
        float seen = ui.Opened("duel scores", isShown);
        var strip = ScoreCorners.Strip(ui);
        // The shift shrinks as seen grows, so the strip rises from the window's bottom edge into
        // its place.
        using (ui.Shift(0, (1 - Ease.Settle(seen)) * (ui.Window.Bottom - strip.Top), seen))
            if (seen > 0)
                DrawScores(ui, strip);
        var above = ScoreCorners.Above(ui, EmojiSize).Inset(NameWidth, 0);
        Emojis.Show(ui, above.AtLeft(EmojiSize), above.AtRight(EmojiSize));
        ui.Show(new FreeHitLook(), HudLayout.Banner(ui, 340), ui.Opened("duel free hit", isShown && !waits && ShownScore.IsFreeHit));
        // Gives way to the free hit, as both banners use the same part of the screen. It doesn't
        // depend on isShown.
        ui.Show(new DuelLooks.Hurry(), HudLayout.Banner(ui, 560), ui.Opened("duel hurry", Duel.IsOpponentWaiting && !ShownScore.IsFreeHit));
        if (!isShown)
        {
            Emojis.CloseEmojiPanel(); // Something covers the panel, but its keys would still work.
            return;
        }
        DrawStriker(ui, ScoreCorners.Above(ui, ScoreCorners.LineHeight));
        DrawButtons(ui);
    }

    /// <summary>
    /// Called only while one of the waits is on, so the last case can rely on TurnWait. The order
    /// matters: a player whose innings is over sees his own score, such as "87/4", even if a turn
    /// is being timed as well.
    /// </summary>
    DuelLooks.Waiting PlateOfWait()
    {
        if (FirstBallWait.IsPlayerWaiting)
            return new(IsFirstBall: true);
        return Duel.AwaitsInnings ? new(OwnScore: Duel.Player.Runs) : new(SecondsLeft: TurnWait.RemainingTime);
    }

    void DrawButtons(Ui ui)
    {
        // The button only asks. ForfeitMatch then marks the player's table and calls both games,
        // and the duel ends here when that call comes back to the manager.
        if (ui.IconButton("forfeit", flag, HudLayout.Tool(ui, 0), Weight.Quiet, shortcut: forfeitKey))
            question = MessageBox.Ask(
                Host,
                "GIVE UP?",
                "The duel and its fee are lost.",
                Duel.ForfeitMatch,
                loses: true,
                yes: "FORFEIT",
                no: "PLAY ON"
            );
        if (ui.IconButton("emojis", EmojiLook.Smile, HudLayout.Tool(ui, 1), Weight.Quiet, Emojis.CanSend, emojiKey))
            Emojis.OpenEmojiPanel();
    }

    void DrawStriker(Ui ui, Box line)
    {
        if (Confidence.BatsmanName == "")
            return;
        // The plate is as wide as the name needs, and the confidence meter runs along its lower
        // edge.
        line = line.AtLeft(NumberLine.WidthOf(Confidence.BatsmanName));
        ui.Show(new NumberLine(Confidence.BatsmanName), line);
        Confidence.ShowBatsman(ui, line.AtBottom(4).Inset(Space.Near, 0).Moved(0, -2));
    }

    void DrawScores(Ui ui, Box strip)
    {
        float overlap = -strip.Height * Space.Lean;
        var player = Duel.Player;
        var opponent = Duel.Opponent;
        // Three plates in a row have two joints, so the corner is 264 + 236 + 256 = 756 plus the
        // overlap twice.
        float corner = NameWidth + ScoreWidth + OverWidth + 2 * overlap;
        ui.Surface("duel scores", strip.AtLeft(corner));
        ui.Surface("opponent's scores", strip.AtRight(corner));
        ui.Show(new StripLooks.Corner(IsRight: false), strip.AtLeft(corner));
        ui.Show(new StripLooks.Corner(IsRight: true), strip.AtRight(corner));
        ui.Show(new DuelLooks.Owner(player.Team, player.Name, IsRight: false), strip.CutLeft(NameWidth, overlap));
        // Both players may have chosen the same team, so the opponent's badge is worked out beside
        // the player's.
        ui.Show(new DuelLooks.Owner(opponent.Team.Beside(player.Team), opponent.Name, IsRight: true), strip.CutRight(NameWidth, overlap));
        ui.Show(new StripLooks.Total(player.Runs, "", player.Overs), strip.CutLeft(ScoreWidth, overlap));
        ui.Show(new StripLooks.Total(opponent.Runs, "", opponent.Overs), strip.CutRight(ScoreWidth, overlap));
        // The cuts above have taken name and total from each end of the strip, so its new ends are
        // where the overs belong. Drawing these earlier would put them on top of the names.
        DrawOver(ui, player.Balls, strip.AtLeft(OverWidth));
        DrawOver(ui, opponent.Balls, strip.AtRight(OverWidth));
    }

    static void DrawOver(Ui ui, BallRecord[] balls, Box box)
    {
        // There are at least as many places as an over has balls, and the ones not yet bowled are
        // drawn empty. Extra balls add places and make all of them narrower: 12 balls leave each
        // at most 256 / 12, about 21 units, instead of 38.
        int count = Math.Max(balls.Length, Score.BALLS_PER_OVER);
        float step = MathF.Min((box.Width - 2 * Space.Near) / count, WidestBall);
        var row = box.Centered(step * count, step);
        for (int i = 0; i < count; i++)
            ui.Show(new StripLooks.Ball(i < balls.Length ? balls[i] : null), row.Column(i, count, gap: 0).Inset(2));
    }

    void DrawWait(Ui ui, float seen)
    {
        if (seen == 0)
            return;
        using var fade = ui.Fade(seen);
        var plate = Layout.Canvas.Centered(1240, 232).Moved(0, -Space.Large);
        ui.Fill(new Dim(0.5f));
        ui.Show(waitingPlate, plate);
    }
}
