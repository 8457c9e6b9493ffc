using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Fielding.Chase;
using Zorvanta.Game.Fielding.Movement;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding;

/// <summary>The fielding side: sets the field for every ball, follows the ball until it is dead, and gives everybody his duty.</summary>
public sealed partial class FielderController : Component, IFielderController, IField
{
    // Where the keeper stands, as seen by a right-handed striker.
    static readonly Place keeperForPace = new(-5, 0, 255, 180),
        keeperForSpin = new(-3.2f, 0, 117, 180);

    readonly List<Fielder> fielders = [];
    Fielder? bowler,
        keeper;
    BattingController batting = null!;
    IFieldingReferee referee = null!;
    IMatchConditions match = null!;
    ICommentryManager commentary = null!;
    SoundManager? sounds;
    FieldingSkill skill = null!;

    public Ball Ball { get; private set; } = null!;
    public BallForecast Forecast { get; private set; } = null!;

    // What the fielders share.
    internal BallTake[] Takes { get; private set; } = [];
    internal Traffic Traffic { get; } = new();
    internal Wickets Wickets { get; private set; } = null!;
    internal ChaseJudge Judge { get; private set; } = null!;
    internal Duties Duties { get; private set; } = null!;
    internal IFieldingCameras? Cameras { get; private set; }

    /// <summary>The over's bowler bowls spin: the keeper stands up at the stumps.</summary>
    public bool IsSpinBowling { get; private set; }

    public Vector3 StrikerPlace => batting.StrikerPlace.Position;

    /// <summary>A left-hander has every field in mirror image.</summary>
    internal bool IsStrikerLeftHanded => batting.GetStriker().IsLeftHand;

    IFieldSetting? Selector => Object.Get<IFieldSetting>();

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
        var scene = Host.Scenes;
        (Ball, batting, match) = (scene.Find<Ball>()!, scene.Find<BattingController>()!, scene.Find<IReferee>()!);
        (sounds, Cameras) = (scene.Find<SoundManager>(), scene.Find<IFieldingCameras>());
        referee = Require<IFieldingReferee>();
        commentary = scene.Find<ICommentryManager>() ?? new ICommentryManager.Silent();
        skill = new FieldingSkill(Host, Host.Preferences.Get(GameData.PREFS_MATCH_DIFFICULTY, GameData.DIFF_MEDIUM));
        Takes = BallTake.All(Motions.Of(Host));
        Forecast = new BallForecast(Ball, Time);
        Wickets = new Wickets(batting, scene.Find<StumpController>()!, Time);
        Judge = new ChaseJudge(Ball, Forecast, Time);
        Duties = new Duties(fielders, Wickets, Forecast, Judge);
        Traffic.Add(scene.Objects.Where(static thing => thing.IsAwake && (thing.Get<Actor>() != null || thing.Get<Stump>() != null)));
        ReadFields();
    }

    /// <summary>A fielder has come onto the field.</summary>
    internal void Join(Fielder fielder)
    {
        fielders.Add(fielder);
        if (fielder.IsBowler)
            bowler = fielder;
        if (fielder.IsKeeper)
            keeper = fielder;
    }

    public void Enable(bool enable)
    {
        foreach (var fielder in fielders)
            fielder.Object.IsOn = enable;
    }

    /// <summary>Shadows fall by themselves, as the light has them.</summary>
    public void SetShadows() { }
}
