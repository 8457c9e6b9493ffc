/*
 * Plays an Installation with moves drawn from a seeded Random, so that a failing run can be
 * repeated. Play repeats three steps: Move acts, Wait lets time pass, and Look reads the screen
 * and judges it. Watch runs besides on every frame that passes, so a breach of the laws is caught
 * in the frame in which it shows. What any of them throws ends in Play, which adds the seed and
 * the last moves.
 */
using System.Numerics;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Interface.Handling;

namespace Zorvanta.Game.Tests.WholeGame;

/// <summary>
/// A player who reads nothing: he presses what there is, mostly what he hasn't pressed often, and swipes, types and pulls the plug.
/// Somebody who knows the laws watches his matches.
/// </summary>
sealed class RandomHands
{
    // After this many moves without anything new to read, there is no way out.
    const int Patience = 400;

    /// <summary>
    /// Enter stands here twice, so it is drawn in two of ten key moves and the others in one.
    /// </summary>
    static readonly Key[] keys =
    [
        Key.Enter,
        Key.Enter,
        Key.Space,
        Key.Left,
        Key.Right,
        Key.Up,
        Key.Down,
        Key.Tab,
        Key.Backspace,
        Key.Escape,
    ];
    static readonly string[] texts = ["Asha", "7", "a;b:c", "../x", "é漢", "someone@example.com", new('W', 40)];

    readonly Installation game;
    readonly int seed;
    readonly Random chance;
    /// <summary>
    /// Counted by scene and control name together, so the same button in another scene starts from
    /// zero.
    /// </summary>
    readonly Dictionary<string, int> presses = [];
    readonly Queue<string> lastMoves = [];
    string screen = "";
    int movesOnScreen;
    LawWatcher? watcher;

    public RandomHands(Installation game, int seed)
    {
        this.game = game;
        this.seed = seed;
        chance = new(seed);
        // The event belongs to the Installation and not to the Host, so watching goes on after a
        // restart has put a new Host in place.
        game.FramePassed += Watch;
    }

    public HashSet<string> ScenesSeen { get; } = [];

    /// <summary>The texts that lost letters, with their scenes.</summary>
    public HashSet<string> CutWords { get; } = [];

    /// <summary>
    /// Looked up at each use, because a restart replaces the Host and its Ui.
    /// </summary>
    Ui Ui => game.Host.Ui;

    public void Play(int moves)
    {
        try
        {
            for (int i = 0; i < moves; i++)
            {
                Move();
                game.Wait(0.1f + chance.NextSingle() * 0.6f);
                Look();
            }
        }
        catch (Exception fault)
        {
            // Failed assertions from Look and Watch pass through here too and stay readable as the
            // inner exception.
            throw new InvalidOperationException($"Seed {seed}, after:\n{string.Join('\n', lastMoves)}\nOn the screen: {screen}", fault);
        }
    }

    void Move()
    {
        // Of 1000 rolls, 1 restarts, 29 type, 170 hit a key, 100 make a gesture and 700 try to
        // press a control, falling back to a gesture if that fails.
        int roll = chance.Next(1000);
        if (roll == 0)
            Do("restart", () => game.Start());
        else if (roll < 30)
            Do("type", () => Ui.Hands.Type(texts[chance.Next(texts.Length)]));
        else if (roll < 200)
            Hit(keys[chance.Next(keys.Length)]);
        else if (roll < 300 || !TryPress())
            Do("gesture", Gesture);
    }

    void Hit(Key key) => Do($"key {key}", () => Ui.Hands.Press(key));

    void Gesture()
    {
        if (chance.Next(2) == 0)
            Ui.Swipe(chance.Next(360));
        else
            Ui.Hands.Tap(new Vector2(chance.NextSingle() * Ui.Width, chance.NextSingle() * Ui.Height));
    }

    // A control that has been pressed often is mostly left alone, or no match would get past its pause button.
    bool TryPress()
    {
        var usable = Ui.UsableControls.Where(static control => control.IsEnabled && !control.Reach.IsEmpty).ToList();
        if (usable.Count == 0)
            return false;
        // Draws three times, possibly the same control twice, and takes the one pressed least: of
        // counts 5, 0 and 2 the second.
        var control = Enumerable
            .Range(0, 3)
            .Select(_ => usable[chance.Next(usable.Count)])
            .MinBy(c => presses.GetValueOrDefault(NameOf(c)));
        // While time runs, a drawn pause button is let through once in 30 times; otherwise Move
        // makes a gesture instead.
        if (!game.Host.Time.IsHeld && control.Name.ToString() == "pause" && chance.Next(30) > 0)
            return false;
        presses[NameOf(control)] = presses.GetValueOrDefault(NameOf(control)) + 1;
        Do($"press {control.Name}", () => Ui.Hands.Tap(new(control.Reach.MidX, control.Reach.MidY)));
        return true;
    }

    string NameOf(ShownControl control) => $"{game.Host.Scenes.Current} {control.Name}";

    void Do(string move, Action act)
    {
        // Noted before the act, so that a move that throws is the last in the report.
        lastMoves.Enqueue($"{game.Host.Scenes.Current}: {move}");
        if (lastMoves.Count > 12)
            lastMoves.Dequeue();
        act();
    }

    void Watch()
    {
        // A watcher belongs to one match: a new MatchManager gets a new one, and without a match
        // there is none.
        if (game.Host.Scenes.Find<MatchManager>() is not { } match)
            watcher = null;
        else if (watcher?.Match != match)
            watcher = new(game.Host);
        watcher?.Look();
        if (watcher is { Breaches: [var breach, ..] })
            Assert.Fail(breach);
    }

    void Look()
    {
        string scene = game.Host.Scenes.Current;
        string now = $"{scene}: {string.Join(" | ", Ui.Words)}";
        ScenesSeen.Add(scene);
        CutWords.UnionWith(Ui.CutWords.Select(text => $"{scene}: {text}"));
        // Any change in the scene or its words sets the count back to zero.
        movesOnScreen = now == screen ? movesOnScreen + 1 : 0;
        screen = now;
        Assert.True(movesOnScreen < Patience, "This screen has no way out.");
        Assert.Equal("", game.Warnings);
    }
}
