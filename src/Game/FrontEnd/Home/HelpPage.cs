/*
 * Explains the game in tabs, one for each topic, with a picture, a line of advice and a table. The
 * texts are all in the static topics array, and the tab index picks the one to draw. Topic holds
 * the words of a page, while Move is both the data of a table row and the look that paints it, so
 * the heading row and the rows below share their columns.
 */
using SkiaSharp;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Painting;
using Zorvanta.Platform.Interface.Widgets;

namespace Zorvanta.Game.FrontEnd.Home;

/// <summary>Explains how to play with mouse, keys and pad, and what coins and other rewards are for.</summary>
sealed class HelpPage : HomePage
{
    sealed record Topic(string Title, string Picture, string Advice, params Move[] Moves)
    {
        /// <summary>
        /// The headings suit the topics about controls. A topic whose columns mean something else
        /// sets its own, as REWARDS does.
        /// </summary>
        public Move Heading { get; init; } = new("", "MOUSE OR FINGER", "KEYBOARD", "GAME PAD");
    }

    // csharpier-ignore
    static readonly Topic[] topics =
    [
        new("BATTING", "mode_2", "Play just before the ball bounces. A red marker is an attack ball: keep that one on the ground.",
            new("Shuffle", "Drag before he bowls", "Left and right arrows", "Left stick"),
            new("Play a shot", "Swipe towards the gap", "One arrow, or two at once", "Right stick"),
            new("Loft it", "Press LOFT first", "Shift", "Hold RT"),
            new("Run", "Press RUN", "Space", "X"),
            new("Turn back", "Press it again", "Space", "X")),
        new("BOWLING", "modes", "Vary your length, and stop the meter late for pace. Too late is a no-ball.",
            new("Choose the spot", "Drag the marker", "Arrows", "Left stick"),
            new("Run in", "Let go of the marker", "Enter", "A"),
            new("Set the speed", "Stop the meter below the red", "Enter", "A")),
        new("FIELDING", "mode_25", "Your fielders chase and throw by themselves. Where they stand is up to you.",
            new("Set the field", "Press FIELD before you bowl", "F", "X"),
            new("Move a fielder", "Drag him", "Enter, the arrows, Enter", "A, the left stick, A"),
            new("Zoom", "Wheel, or two fingers", "Q and E", "LT and RT"),
            new("Look around", "Drag the grass", "W, A, S and D", "Right stick")),
        new("MENUS", "mode_19", "A match is saved after every ball. Leave when you like, and go on later.",
            new("Choose", "Point and press", "Arrows and Enter", "Cross and A"),
            new("Go back", "Press BACK", "Escape", "B"),
            new("Pause a match", "The button in the corner", "P or Escape", "Start"),
            new("Skip a scene", "Press anywhere", "Enter", "A"),
            new("Fill the screen", "", "F11", "")),
        new("REWARDS", "tournament_9", "Point at what you own, in the upper right corner, and it tells you again.",
            new("Coins", "Leagues, fees and kit", "Win matches", "A video in the store"),
            new("Tokens", "Your stake in a duel", "Win it, and the stake is back", "A video in the store"),
            new("Energy", "One bar starts a challenge", "All are back in half an hour", "A video"),
            new("XP", "Levels, which open more cups", "Score runs, take wickets", "A harder match"))
            { Heading = new("", "WHAT IT IS FOR", "HOW YOU GET IT", "OR") },
    ];

    /// <summary>
    /// The titles serve as labels of the tabs and also as names for the focus, so no two topics
    /// should share one.
    /// </summary>
    static readonly string[] tabs = Array.ConvertAll(topics, static topic => topic.Title);

    int tab;

    protected override string Title => "HELP";
    protected override bool HasTopBar => false;

    /// <summary>
    /// Each opening begins with the first topic, whichever was read last.
    /// </summary>
    protected override void OnOpened() => tab = 0;

    protected override void DrawContent(Ui ui, Box content)
    {
        const float rowHeight = 116;
        // With no control in focus, the current tab takes it, so that keys and pad have a place to
        // start from.
        if (ui.Focus.IsNone)
            ui.Focus = tabs[tab];
        int chosen = ui.Tabs(tabs, tab, Layout.Title.AtRight(1120).CenteredDown(Space.Control));
        // The old index is still needed for this comparison, so tab is set only afterwards.
        // Drawing the same topic again does not call EnterAgain.
        if (chosen != tab)
            EnterAgain();
        tab = chosen;
        var topic = topics[tab];
        content = content.Inset(0, Space.Near);
        using (Enter())
            ui.Show(new PhotoCard(Postcard.Of(Host, topic.Picture), topic.Title), content.CutLeft(480, Space.Wide));
        // Each cut takes its strip away from content, so the order decides the layout: the picture
        // has left the box already, the advice takes the bottom, and the headings and rows share
        // what remains from the top down.
        ui.Write(topic.Advice, content.CutBottom(48, 0), Face.Row, Tone.Coin);
        ui.Show(topic.Heading, content.CutTop(40, Space.Tight));
        // The index as order sets the rows apart as they enter.
        for (int i = 0; i < topic.Moves.Length; i++)
            using (Enter(order: i, from: Space.Margin))
                ui.Show(topic.Moves[i], content.CutTop(rowHeight, Space.Tight));
    }

    /// <summary>A row of the table. Without a name, it has the headings of the columns.</summary>
    readonly record struct Move(string Name, string Pointer, string Keys, string Pad) : ILook
    {
        public void Paint(SKCanvas canvas, float width, float height)
        {
            // An empty name marks the heading row, which gets smaller words in a muted tone and no
            // slabs behind them.
            bool isHeading = Name == "";
            var (style, color) = isHeading ? (Face.Label, Tone.Muted) : (Face.Row, Tone.Chalk);
            if (!isHeading)
            {
                canvas.Slab(0, 0, width, height, Tone.Panel.Fade(0.94f), leftLeans: false);
                // The raised slab covers the first 300 of the panel and has to be painted after
                // it. The name is written on top.
                canvas.Slab(0, 0, 300, height, Tone.Raised, leftLeans: false);
            }
            canvas.Write(Name.ToUpperInvariant(), Space.Gap, height / 2, Face.Action, Tone.Chalk, maxWidth: 250);
            // The columns begin 356 apart, at 324, 680 and 1036. A text of at most 330 therefore
            // leaves 26 free before the next one.
            canvas.Write(Pointer, 324, height / 2, style, color, maxWidth: 330);
            canvas.Write(Keys, 680, height / 2, style, color, maxWidth: 330);
            // The last column has no neighbour, so it gets the rest of the row up to the margin:
            // in a row 1200 wide, 164 less Space.Gap.
            canvas.Write(Pad, 1036, height / 2, style, color, maxWidth: width - 1036 - Space.Gap);
        }
    }
}
