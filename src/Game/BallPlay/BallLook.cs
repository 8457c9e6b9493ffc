using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.BallPlay;

/// <summary>What one sees of the ball on this object: itself, spinning, and the trail behind it.</summary>
public sealed class BallLook : Component
{
    // Degrees a second for each unit a second.
    const float SpinOfSpeed = 2.2f;

    // The least part of the picture's height that the ball takes, as long as it needn't grow more than this.
    const float LeastSeen = 0.0145f,
        MostEnlarged = 1.9f;

    readonly Trail trail = new() { Width = 0.8f, Visible = false };

    Ball ball = null!;
    Quaternion turn = Quaternion.Identity;
    Launch trailedLeg;

    /// <summary>What this match is played with.</summary>
    public BallColour Colour { get; private set; }

    /// <summary>The visible ball; none without a window.</summary>
    public Prop? Prop { get; private set; }

    protected override void OnCreate()
    {
        ball = Object.Require<Ball>();
        Colour = ChooseColour(Host.Preferences);
        if (Host.HasWindow)
            Dresser.Of(Host).Make(this, studio => studio.Things.Ball(Colour), Show);
    }

    protected override void OnSwitchedOn()
    {
        Host.View.Trails.Add(trail);
        Prop?.Visible = true;
    }

    protected override void OnSwitchedOff()
    {
        Host.View.Trails.Remove(trail);
        Prop?.Visible = false;
    }

    protected override void OnDestroy()
    {
        if (Prop != null)
            Host.View.Props.Remove(Prop);
    }

    protected override void OnLateStep()
    {
        if (Prop == null)
            return;
        Spin();
        Prop.Place = Matrix4x4.CreateScale(SeenSize()) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(ball.Position);
        ExtendTrail();
    }

    static BallColour ChooseColour(PreferenceStore chosen)
    {
        bool isNight =
            chosen.Get(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY)
            is GameData.TIME_NIGHT
                or GameData.TIME_NIGHT_OVERCAST
                or GameData.TIME_EVENING;
        var test = isNight ? BallColour.Pink : BallColour.Red;
        return (chosen.Get(GameData.PREFS_MATCH_FORMAT, 0), chosen.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, "")) switch
        {
            (GameData.TEST, _) or (GameData.MY_CAREER_MATCH, "SCHOOL" or "STATE") => test,
            (GameData.NET_PRACTICE, _) or (GameData.MY_CAREER_MATCH, "STREET") => BallColour.Red,
            _ => BallColour.White,
        };
    }

    void Show(BodyModel model)
    {
        Prop = new Prop(model) { Visible = Object.IsAwake };
        Host.View.Props.Add(Prop);
    }

    /// <summary>Every shot and throw begins its trail anew, and so does a bounce that it was sent through.</summary>
    void ExtendTrail()
    {
        trail.Visible = ball.HasTrail;
        if (!trail.Visible || trailedLeg != ball.Leg)
            trail.Points.Clear();
        trailedLeg = ball.Leg;
        if (trail.Points.Count == Trail.MostPoints)
            trail.Points.RemoveAt(0);
        trail.Points.Add(ball.Position);
    }

    /// <summary>A ball far away is drawn larger than it is, so that the eye can follow it.</summary>
    float SeenSize()
    {
        var eye = Host.View.Camera;
        float pictureHeight = 2 * Vector3.Distance(eye.Position, ball.Position) * MathF.Tan(eye.FieldOfView * MathF.PI / 360);
        return Math.Clamp(LeastSeen * pictureHeight / (2 * ball.Radius), 1, MostEnlarged);
    }

    /// <summary>Rolls over its way, faster the faster it flies.</summary>
    void Spin()
    {
        var axis = Vector3.Cross(Vector3.UnitY, ball.Velocity);
        if (ball.IsStopped || axis.LengthSquared() < 1)
            return;
        float angle = float.DegreesToRadians(ball.Velocity.Length() * SpinOfSpeed * Time.Delta);
        turn = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), angle) * turn);
    }
}
