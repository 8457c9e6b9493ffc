/*
 * Lets the player choose the play, the batting hand and the bowling, and hands the answer to
 * whoever opened the panel. Show stores two callbacks and opens it, OnOK calls the first and
 * closes, and GoBack calls the second. The choices live in fields that Draw reads and rewrites
 * each time, so they are still there when the panel opens again.
 */
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;
using Zorvanta.Platform.Screens;

namespace Zorvanta.Game.Nets;

/// <summary>The set-up of a practice: who bats, with which hand, and against what kind of bowling.</summary>
public sealed partial class NetPracticePlayerSelector() : Screen(ScreenLayer.Panel, holdsTime: true)
{
    const float SheetWidth = 1230;
    const float Width = 900;
    const float RowHeight = 88;

    /// <summary>
    /// Values and names are paired by index, so both arrays must keep the same order.
    /// </summary>
    static readonly string[] hands = [LEFT, RIGHT];
    static readonly string[] handNames = ["LEFT", "RIGHT"];
    /// <summary>
    /// These strings become part of an enum name: RIGHT and OFF_SPIN are parsed as RightArmOffSpin.
    /// A new style therefore needs a matching BowlingType for each arm.
    /// </summary>
    static readonly string[] styles = [FAST, MEDIUM_FAST, OFF_SPIN, LEG_SPIN];
    static readonly string[] styleNames = ["FAST", "MEDIUM FAST", "OFF SPIN", "LEG SPIN"];

    SELECT_PLAYERS? selectPlayersCallback;
    Action? leave;
    Play play = Play.Batting;
    Bowler bowler = new(OFF_SPIN, RIGHT, LEFT);

    public Batsman ChosenBatsman { get; private set; } = new(RIGHT);

    /// <param name="onLeave">Called when the player leaves without an answer.</param>
    public void Show(SELECT_PLAYERS callback, Action onLeave)
    {
        selectPlayersCallback = callback;
        leave = onLeave;
        Open();
    }

    /// <summary>Notes that the bowler has changed sides during the practice.</summary>
    internal void BowlsFrom(BowlingSide side) => bowler = bowler with { bowlingSide = side == BowlingSide.Left ? LEFT : RIGHT };

    public void OnOK()
    {
        // Runs before Close, so the callback can open another screen while this one still holds
        // time.
        selectPlayersCallback?.Invoke(play, ChosenBatsman, bowler);
        Close();
    }

    /// <summary>
    /// Doesn't close the panel, which is left to the callback. Choices changed before leaving stay
    /// in the fields, though nobody is told of them.
    /// </summary>
    public override void GoBack() => leave?.Invoke();

    protected override void Draw(Ui ui)
    {
        var column = Layout.Content.AtLeft(Width).Inset(0, Space.Gap);
        ui.Sheet(SheetWidth, Arrived);
        ui.Header("NET PRACTISE", width: Width);
        // The index of the tab is cast to Play, so the tabs must follow the enum: 0 is Batting, 1
        // is Bowling.
        using (Enter(1))
            play = (Play)ui.Tabs(["BATTING", "BOWLING"], (int)play, column.CutTop(RowHeight, Space.Wide));
        using (Enter(2))
        {
            Heading(ui, play == Play.Batting ? "BATSMAN: YOU" : "BATSMAN: THE COMPUTER", column.CutTop(Space.Wide));
            ChosenBatsman = new(Choose(ui, "Hand", hands, handNames, ChosenBatsman.battingType, column.CutTop(RowHeight, Space.Wide)));
        }
        using (Enter(3))
        {
            Heading(ui, play == Play.Bowling ? "BOWLER: YOU" : "BOWLER: THE COMPUTER", column.CutTop(Space.Wide));
            // Arguments are evaluated from left to right and each cuts its row from the column, so
            // their order is also the order of the rows on the screen.
            bowler = new(
                Choose(ui, "Style", styles, styleNames, bowler.bowlingStyle, column.CutTop(RowHeight)),
                Choose(ui, "Arm", hands, handNames, bowler.bowlingType, column.CutTop(RowHeight)),
                Choose(ui, "Side of the wicket", hands, handNames, bowler.bowlingSide, column.CutTop(RowHeight))
            );
        }
        if (ui.BackButton())
            GoBack();
        if (ui.Button("OK", Layout.Foot.AtLeft(Width).AtRight(Layout.Next.Width), Weight.Primary, Icon.Check))
            OnOK();
    }

    static void Heading(Ui ui, string text, Box box) => ui.Write(text, box, Face.Row, Tone.Muted);

    /// <summary>
    /// The value must be one of the values listed, as IndexOf would otherwise give -1.
    /// </summary>
    static string Choose(Ui ui, string title, string[] values, string[] names, string value, Box row) =>
        values[ui.Choice(title, names, Array.IndexOf(values, value), row, each: 186)];
}
