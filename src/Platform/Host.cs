using Zorvanta.Platform.Devices;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Input;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Physics;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;
using Zorvanta.Platform.Storage;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Platform;

/// <summary>
/// One running game, with a window or without. All of it lives on one thread; several hosts can run side by side, each on its own.
/// </summary>
public sealed class Host
{
    // In seconds. A machine that draws more slowly plays several frames for each picture, and so the same game as a quick one.
    const float LongestFrame = 1 / 45f;

    // In seconds. After a longer hiccup, the game doesn't catch up with the wall clock.
    const float LongestCatchUp = 0.25f;

    [ThreadStatic]
    static Host? current;

    readonly bool showsScreens;

    public Host(HostOptions options)
    {
        current = this;
        Log = options.Log ?? new Log(options.Console);
        Data = options.Data ?? new DataFolder(options.DataPath ?? Directory.CreateTempSubdirectory("zorvanta-").FullName);
        Data.Log = Log;
        Assets = new AssetFolder(options.AssetPath);
        Settings = new Settings(Assets, Data, Log);
        Preferences = new PreferenceStore(Data);
        Device = options.Device ?? new SilentDevice();
        Random = RandomFrom(options.Seed);
        LooksRandom = RandomFrom(~options.Seed);
        HasWindow = options.Painter != null;
        showsScreens = options.ShowsScreens;
        Ui = new Ui(options.Painter);
        Time = new GameClock();
        Calls = new DelayedCalls(Time);
        Routines = new Routines(Time);
        Scenes = new SceneDirector(this);
        // Sounds have random numbers of their own. They end by wall-clock time, and so would change what is seen.
        Audio = new Mixer(Assets, View, Log, options.Speakers ?? new SilentSpeakers(), RandomFrom(options.Seed));
    }

    /// <summary>The game that this thread runs: for shared helpers that belong to no scene.</summary>
    public static Host Current => current ?? throw new InvalidOperationException("No game runs on this thread.");

    public Log Log { get; }
    public DataFolder Data { get; }
    public AssetFolder Assets { get; }
    public Settings Settings { get; }
    public PreferenceStore Preferences { get; }
    public IDevice Device { get; }

    /// <summary>The chance that decides the game. Nothing that is only shown or heard may draw from it.</summary>
    public Random Random { get; }

    /// <summary>The chance for looks: however often it is asked, a seed gives the same scorecard.</summary>
    public Random LooksRandom { get; }

    /// <summary>The player's input.</summary>
    public Controls Controls { get; } = new();

    /// <summary>The world behind the interface.</summary>
    public View View { get; private set; } = new();

    /// <summary>False when the game runs headless: then nothing needs to be made that is only there to be seen.</summary>
    public bool HasWindow { get; }

    /// <summary>Set when the window loses the focus. A match clears it once it has paused.</summary>
    public bool IsLeftAlone { get; set; }

    /// <summary>Screens, buttons and words.</summary>
    public Ui Ui { get; }

    /// <summary>The sounds.</summary>
    public Mixer Audio { get; }

    public PhysicsWorld Physics { get; } = new();

    public GameClock Time { get; }
    public DelayedCalls Calls { get; }
    public Routines Routines { get; }
    public SceneDirector Scenes { get; }

    /// <summary>
    /// True in the first frame since the window last drew. On a slow machine several are played at once, and the player reacts to what he
    /// saw before them.
    /// </summary>
    public bool FollowsPicture { get; private set; } = true;

    /// <summary>False when the interface looks as it did a frame ago.</summary>
    public bool InterfaceChanged { get; private set; }

    /// <summary>
    /// Plays the time since the window last drew, in as many frames as it needs. Only the last of them reads new input. False when it has
    /// built the next scene instead: the window keeps what it shows until the first frame is played.
    /// </summary>
    public bool CatchUp(float seconds, Action<Controls> readInput)
    {
        current = this;
        if (Scenes.ChangeScene())
        {
            Time.Skip(seconds);
            return false;
        }
        float played = MathF.Min(seconds, LongestCatchUp);
        int frames = Math.Max(1, (int)MathF.Ceiling(played / LongestFrame));
        Time.Skip(seconds - played);
        bool hasChanged = false;
        for (int framesLeft = frames; framesLeft > 0; framesLeft--)
        {
            Controls.BeginFrame();
            FollowsPicture = framesLeft == frames;
            if (framesLeft == 1)
                readInput(Controls);
            Frame(played / frames);
            hasChanged |= InterfaceChanged;
        }
        FollowsPicture = true;
        InterfaceChanged = hasChanged;
        return true;
    }

    /// <summary>Plays one frame that lasts this long on the wall clock.</summary>
    public void Frame(float seconds)
    {
        current = this;
        Scenes.ChangeScene();
        if (showsScreens)
            Ui.Frame(Controls, seconds);
        Time.Advance(seconds);
        Scenes.StartArrived();
        Calls.RunDue();
        PhysicsSteps();
        Scenes.FrameSteps();
        Routines.Run(frameEnds: false);
        Scenes.LateSteps();
        if (showsScreens)
        {
            Scenes.ShowAll();
            InterfaceChanged = Ui.EndFrame();
        }
        Routines.Run(frameEnds: true);
        Audio.Advance(seconds);
    }

    /// <summary>Lets wall-clock time pass in frames of a sixtieth of a second.</summary>
    public void Advance(float seconds)
    {
        for (int frames = (int)MathF.Ceiling(seconds * 60 - 0.001f); frames > 0; frames--)
            Frame(1 / 60f);
    }

    /// <summary>An empty picture and an empty field for the next scene.</summary>
    internal void ClearStage()
    {
        Audio.View = View = new View { Photos = View.Photos }; // the photos that were ordered are still to be taken
        Physics.Clear();
    }

    static Random RandomFrom(int? seed) => seed is { } known ? new Random(known) : new Random();

    void PhysicsSteps()
    {
        for (int i = 0; i < Time.StepCount; i++)
        {
            Time.PhysicsNow = Time.Now - (Time.StepCount - 1 - i) * Time.Step;
            Physics.Fly(Time.Step);
            Scenes.PhysicsSteps();
            Physics.Touch();
        }
    }
}
