using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Match;
using Zorvanta.Platform.Scenes;
using StumpLocation = Zorvanta.Game.BallPlay.StumpController.StumpLocation;

namespace Zorvanta.Game.Fielding;

/// <summary>The fielding side: sets the field for every ball, and sends the man who can have the ball first.</summary>
public sealed partial class FielderController : Component, IFielderController
{
    // Where the keeper stands, as seen by a right-handed striker.
    static readonly Place keeperForPace = new(-5, 0, 255, 180), keeperForSpin = new(-3.2f, 0, 117, 180);

    readonly List<Fielder> fielders = [];
    Fielder? bowler, keeper;
    BattingController? batting;
    StumpController? stumps;
    MatchManager match = null!;

    public Ball Ball { get; private set; } = null!;
    public BallTake.Skills Skills { get; private set; } = null!;
    public BallForecast Forecast { get; } = new();

    /// <summary>The over's bowler bowls spin: the keeper stands up at the stumps.</summary>
    public bool IsSpinBowling { get; private set; }

    public Vector3 StrikerPlace => batting?.StrikerPlace.Position ?? new(0, 0, Creases.Popping);

    /// <summary>A left-hander has every field in mirror image.</summary>
    internal bool IsStrikerLeftHanded => batting?.GetStriker().IsLeftHand == true;

    FieldingProfileSelector? Selector => Object.Get<FieldingProfileSelector>();

    public IReadOnlyList<Fielder> GetAllFielders() => fielders;
    public Fielder? GetKeeper() => keeper;
    IFielder? IFielderController.GetBowler() => bowler;

    public Place KeeperPlace
    {
        get
        {
            var place = IsSpinBowling ? keeperForSpin : keeperForPace;
            return IsStrikerLeftHanded ? place with { Position = place.Position with { X = -place.Position.X } } : place;
        }
    }

    protected override void OnCreate()
    {
        Ball = Host.Scenes.Find<Ball>()!;
        batting = Host.Scenes.Find<BattingController>();
        stumps = Host.Scenes.Find<StumpController>();
        match = Host.Scenes.Find<MatchManager>()!;
        Skills = BallTake.Skills.Of(Motions.Of(Host));
        ReadFields();
    }

    /// <summary>A fielder has come onto the field.</summary>
    internal void Join(Fielder fielder)
    {
        fielders.Add(fielder);
        if (fielder.IsBowler) bowler = fielder;
        if (fielder.IsKeeper) keeper = fielder;
    }

    public void Enable(bool enable)
    {
        foreach (var fielder in fielders) fielder.Object.IsOn = enable;
    }

    /// <summary>Shadows fall by themselves, as the light has them.</summary>
    public void SetShadows() { }

    // The creases and the wickets, as the fielders need them.

    internal bool IsRunMade => batting?.IsRunMade ?? false;

    /// <summary>The batsman at that end has been home for so many seconds.</summary>
    internal bool IsHome(StumpLocation end, float seconds) =>
        batting == null || (batting.BatsmanInsideCrease(end) && Time.Now - batting.BatsmanCreaseEnterTime(end) >= seconds);

    internal bool AreHome(float seconds) => IsHome(StumpLocation.Upper, seconds) && IsHome(StumpLocation.Lower, seconds);

    internal Vector3 StumpsAt(StumpLocation end) => end == StumpLocation.Upper
        ? stumps?.UpperStumpBallHitTargetPosition ?? new(0, 4.5f, Creases.Bowling)
        : stumps?.LowerStumpBallHitTargetPosition ?? new(0, 4.5f, -Creases.Bowling);

    internal Vector3 StumpHitPosition(StumpLocation end)
    {
        if (stumps == null) return StumpsAt(end) with { Y = 0 };
        return (end == StumpLocation.Upper ? stumps.GetUpperStumpHitPosition(Ball.Position) : stumps.GetLowerStumpHitPosition(Ball.Position)) with { Y = 0 };
    }

    /// <summary>He covers his wicket from now on: throws go to him.</summary>
    internal void Guard(Fielder fielder)
    {
        if (fielder.IsKeeper) stumps?.SetUpperStumpGaurd(fielder);
        else stumps?.SetLowerStumpGaurd(fielder);
    }
}
