using Zorvanta.Game.BallPlay.BattingInput;
using Zorvanta.Game.Career;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Game.Tests.Online;
using Zorvanta.Platform;
using Zorvanta.Platform.Devices;

namespace Zorvanta.Game.Tests.Career;

/// <summary>The game with a user of the real server, used as a player would. Only the balls of its matches are scripted.</summary>
sealed class CareerGame : IDisposable
{
    readonly string data = MemoryFolder.Create("career");
    readonly SilentDevice device = new();
    int seed;

    public CareerGame(int seed = 1)
    {
        this.seed = seed;
        Start();
        UserName = TestServer.SignUp(Host);
    }

    public Host Host { get; private set; } = null!;
    public string UserName { get; }

    /// <summary>Null on the editor of a new career.</summary>
    public CareerVisit? Visit => Host.Scenes.Require<MyCareerManager>().Visit;

    /// <summary>What lies on the disk.</summary>
    public MyCareerState? Record => new CareerStateSaver().Load();

    public void Dispose() => Directory.Delete(data, recursive: true);

    /// <summary>The game is killed, with no time to save anything, and started again.</summary>
    public void Restart()
    {
        Start();
        TestServer.Join(Host);
    }

    public void Enter()
    {
        Host.Scenes.Load(SceneNames.MyCareer);
        Host.Frame(0);
        WaitFor(SceneNames.MyCareer);
    }

    /// <summary>Makes a career on the server, and then has it be this one.</summary>
    public void EnterWith(MyCareerState career)
    {
        Enter();
        CreatePlayer();
        career.career_id = Record!.career_id;
        new CareerStateSaver().Save(career);
        Enter();
    }

    public void CreatePlayer(string firstName = "Ravi")
    {
        Type("FIRST NAME", firstName);
        Type("LAST NAME", "Marlow");
        Type("JERSEY NAME", "Marlow");
        Type("JERSEY NUMBER", "7");
        Press("NEXT", "NEXT", "NEXT", "NEXT", "SAVE");
    }

    /// <summary>Gets past whatever waits for him at home, and takes the first side that is offered.</summary>
    public void Settle()
    {
        while (new[] { "CLOSE", "OK", "CONTINUE" }.FirstOrDefault(CanPress) is { } button && !Visit!.IsMatchSaved)
            Press(button);
        if (Visit!.Offer is { } offer && CanPress(offer.Teams[0]))
            Press(offer.Teams[0], "YES");
    }

    public bool CanPress(string name) => Host.Ui.Find(name) is { IsEnabled: true };

    public bool Reads(string text) => Host.Ui.Words.Any(line => line.Contains(text, StringComparison.OrdinalIgnoreCase));

    public void Press(params string[] names)
    {
        foreach (string name in names)
        {
            Host.Ui.Press(name);
            Pass(frames: 8);
        }
    }

    public void Type(string field, string text)
    {
        Press(field);
        Type(text);
    }

    public void Type(string text)
    {
        Host.Controls.Typed = text;
        Pass(frames: 1);
    }

    public void Pass(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Host.Frame(0.1f);
            Host.Controls.BeginFrame();
        }
    }

    public void WaitFor(string scene)
    {
        Host.AwaitScene(scene);
        Pass(frames: 6);
    }

    void Start()
    {
        Host = new(
            new()
            {
                DataPath = data,
                Seed = seed++,
                Device = device,
            }
        );
        ZorvantaGame.Install(Host);
        Host.Scenes.Register(MatchGround.Scripted(seed, static field => field.Add<LoftToggle>(static loft => loft.IsShown = true)));
    }
}
