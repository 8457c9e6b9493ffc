using System.Diagnostics;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Multiplayer.Contest;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Game.Recipes;
using Zorvanta.Game.Tests.FrontEnd;
using Zorvanta.Game.Tests.Online;
using Zorvanta.Platform;

namespace Zorvanta.Game.Tests.Multiplayer;

/// <summary>
/// A whole game with an account and ten tokens, standing in the duel's lobby. Its time passes only when the test says so, and never while
/// the test waits for the network, so a busy machine plays the same duel.
/// </summary>
sealed class DuelGame : IDisposable
{
    public const int Purse = 10;

    public DuelGame(RoomsAddress rooms, params string[] choices)
    {
        Name = TestServer.SignUp(Host);
        new MyXMLPrefs().SavePrefsTokens(Purse);
        Host.Scenes.Register(GameScene.Recipe);
        Cable = new(rooms.Server);
        Room.FindLocalService = () => Task.FromResult<RoomsAddress?>(rooms with { Server = Cable.Address });
        Menus.Open(SceneNames.Duel).Press([.. choices, "NEXT", "PLAY"]);
    }

    public Menus Menus { get; } = new();

    public string Name { get; }

    public Cable Cable { get; }

    public Host Host
    {
        get
        {
            MakeCurrent();
            return Menus.Host;
        }
    }

    public RoomClient Room => Host.Scenes.Require<RoomClient>();

    public MultiplayerGameManager Duel => Host.Scenes.Require<MultiplayerGameManager>();

    public int Tokens
    {
        get
        {
            MakeCurrent();
            return new MyXMLPrefs().GetPrefsTokens();
        }
    }

    public bool IsInMatch => Host.Scenes.Current == SceneNames.Match;

    /// <summary>The result as the page shows it, the tokens at hand, and the duels played, won, tied and lost.</summary>
    public string Summary
    {
        get
        {
            Until(() => Duel.Outcome != null);
            string[] keys = [GameData.S_MATCHES_PLAYED, GameData.S_MATCHES_WON, GameData.S_MATCHES_TIED, GameData.S_MATCHES_LOST];
            var words = Menus.Wait(3).Words.Where(word => word is "VICTORY" or "DEFEAT" or "TIE" || word == Duel.Outcome!.Info);
            return $"{string.Join(' ', words)}, {Tokens} tokens, {string.Concat(keys.Select(key => Menus[key]))}";
        }
    }

    public static void Until(Func<bool> hasCome)
    {
        var waited = Stopwatch.StartNew();
        while (!hasCome())
        {
            Assert.True(waited.Elapsed < TestRooms.Patience, "What the test waits for hasn't come.");
            Thread.Sleep(1);
        }
    }

    /// <summary>Both go through a private room into the match scene.</summary>
    public static void Meet(DuelGame first, DuelGame second)
    {
        string id = TestRooms.NewName();
        first.Enter(id, "CREATE ROOM");
        second.Enter($"  {id}", "JOIN ROOM");
        Load(first, second);
    }

    public static void Load(params DuelGame[] games)
    {
        Until(() => games.Count(game => game.Shows("MATCH FOUND") || game.Shows("MATCH STARTS")) == games.Length);
        foreach (var game in games)
            game.Menus.Wait(1.1f);
        Until(() => games.Count(game => game.IsInMatch) == games.Length);
    }

    /// <summary>Until each knows the other's table as it stands.</summary>
    public static void Settle(DuelGame one, DuelGame other) => Until(() => Knows(one, other) && Knows(other, one));

    static bool Knows(DuelGame one, DuelGame other) => one.Room.Other?.Properties == other.Room.Properties;

    public void Enter(string roomId, string button)
    {
        Menus.Press("private").Type("ROOM ID", roomId).Press(button);
        Until(() => Room.IsInRoom);
    }

    public bool Shows(string text) => Host.Ui.Words.Any(words => words.Contains(text));

    /// <summary>The match never starts by itself: the test reports the balls in the engine's place.</summary>
    public void TakeOver() => Host.Calls.CancelAll(Host.Scenes.Require<MatchManager>());

    /// <summary>Bats ball by ball until he has so many. All but the last go unseen: only then is the other told to look.</summary>
    public void Bat(int runs, int balls, int wickets = 0)
    {
        var start = Room.Properties;
        Duel.PrepareForMultiplayerMatch();
        for (int ball = start.BALL_COMPLETE + 1; ball < balls; ball++)
        {
            Duel.UpdateScoreData(SoFar(start.SCORE, runs), SoFar(start.WICKETS_LOST, wickets), ball, 0);

            int SoFar(int from, int to) => from + (to - from) * (ball - start.BALL_COMPLETE) / (balls - start.BALL_COMPLETE);
        }
        Duel.UpdateScoreData(runs, wickets, balls, 0);
        Duel.RPC_Score();
    }

    public void Finish(int runs, int balls = 12, int wickets = 0)
    {
        Bat(runs, balls, wickets);
        Duel.RPC_ShowResult();
    }

    public void Dispose() => Cable.Dispose();

    /// <summary>A frame without time: it takes in what has arrived, and makes this game the thread's current one.</summary>
    void MakeCurrent()
    {
        Menus.Host.Controls.BeginFrame();
        Menus.Host.Frame(0);
    }
}
