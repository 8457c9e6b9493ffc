using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Umpiring;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Close to the stumps, for appeals and broken wickets.</summary>
sealed class StumpsHitCamera : MatchCamera
{
    public static readonly Vector3 DefaultPosition = new(0, 45, -400);

    static readonly Vector3 runOutFocus = new(13, 7, 36);

    // Who is bowled looks back at his wicket: from behind it one sees his face, and beyond him the bowler's joy. For a man on its right.
    static readonly Framing bowled = new(new(50, 6, 190), new(9.8f, 9.5f, Creases.Popping), 26);

    // A keeper who stands up is nearer than the wicket.
    const float BehindWicket = 104;

    /// <summary>Where it looks at a man, from his feet.</summary>
    public static readonly Vector3 Chest = new(0, 11, 0);

    // Looking here it has the whole man above the score.
    static readonly Vector3 belt = new(0, 8.5f, 0);

    // So near a man who asks the umpire is filmed: he shouts.
    const float Shouting = 160;

    const float FollowSpeed = 6;

    // Whoever stands farther aside than this share of half the picture is left out: its edge would cut him.
    const float Wings = 0.88f;

    bool isBowled;
    SceneObject? man;
    Vector3 offset;
    RaceView? race;

    public override void Enable(bool enable)
    {
        base.Enable(enable);
        man = null;
        isBowled = false;
        race = enable ? race : null;
        (NearestPerson, NearestThing, ShowsOnlyLeads) = (0, 0, false);
        Leads = default;
    }

    /// <summary>A broken wicket, with those who stand there above the score. Two who race for it are seen from before them.</summary>
    public void ShowWicket(Vector3 stumps, bool isRunOut)
    {
        if (!isRunOut)
            race = null;
        else if (race?.IsOf(stumps) != true) // who appeals goes on with the picture that there is
            race = RaceAt(stumps, isOver: false);
        race?.Film(this, 0);
        if (race != null)
            return;
        if (isRunOut)
            LookAt(runOutFocus with { Z = MathF.CopySign(runOutFocus.Z, stumps.Z) }, stumps with { Y = belt.Y }, 30);
        else
            ShowBowled();
    }

    void ShowBowled()
    {
        isBowled = true;
        var seen = IsStrikerOnRight ? bowled : bowled.Mirrored;
        LookAt(seen.From, seen.Target, seen.Fov);
        NearestPerson = BehindWicket;
    }

    /// <summary>Whoever asks the umpire for a run-out, with the batsman who waits for the answer; or his face, if he is alone.</summary>
    public void ShowClaim(SceneObject by, Vector3 umpire, Vector3 stumps)
    {
        if (RaceAt(stumps, isOver: true) is not { } claim)
        {
            ShowFace(by, umpire);
            return;
        }
        race = claim;
        race.Film(this, 0);
    }

    RaceView? RaceAt(Vector3 stumps, bool isOver) =>
        Host.Scenes.Find<Umpire>() is { } umpire
            ? RaceView.At(stumps, Host.Scenes.Find<BattingController>(), Host.Scenes.Find<FielderController>(), umpire.LookTarget, isOver)
            : null;

    bool IsStrikerOnRight => Host.Scenes.Find<BattingController>()?.GetStriker().Object.Position.X >= 0;

    /// <summary>Goes along with a man who turns to somebody, where one sees his face and nobody hides him.</summary>
    public void ShowFace(SceneObject of, Vector3 listener)
    {
        var seen = new Composition(of.Position, listener - of.Position, of.Position) { Farthest = Shouting, IsFaceFirst = true };
        seen = Standpoint.See(seen, Standpoint.Find(_ => seen, new(Host)));
        race = null;
        man = of;
        Leads = (of.Get<Actor>()?.Figure, null);
        offset = seen.Eye - of.Position;
        NearestPerson = offset.Length() * Standpoint.ClearOfBacks;
        LookAt(seen.Eye, of.Position + belt, seen.Aim().Fov);
    }

    public override void Aim(Camera eye)
    {
        base.Aim(eye);
        eye.WidestPerson = Across(Wings);
        eye.LeavesOutWhoGivesWay = isBowled;
    }

    protected override void OnCreate() => Position = DefaultPosition;

    protected override void OnLateStep()
    {
        race?.Film(this, Time.Delta);
        if (man != null)
            LookAt(Vector3.Lerp(Position, man.Position + offset, MathF.Min(FollowSpeed * Time.Delta, 1)), man.Position + belt, FieldOfView);
    }
}
