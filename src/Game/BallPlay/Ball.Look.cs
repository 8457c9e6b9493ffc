using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.BallPlay;

// What one sees of the ball: itself, spinning, and the trail behind it.
public sealed partial class Ball
{
    const float SpinOfSpeed = 2.2f; // degrees a step for each unit a second

    // The least part of the picture's height that the ball takes, as long as it needn't grow more than this.
    const float LeastSeen = 0.0145f,
        MostEnlarged = 1.9f;

    readonly Trail trail = new() { Width = 0.8f, Visible = false };
    Quaternion turn = Quaternion.Identity;
    Prop? prop;

    /// <summary>What this match is played with.</summary>
    public BallColour Colour { get; private set; }

    /// <summary>Whether the next flights may show a trail and the marker.</summary>
    public bool EnableTrailEffects { get; private set; } = true;
    public bool IsIndicatorWanted { get; private set; }

    /// <summary>True while the ball flies in the open and its marker is wanted.</summary>
    public bool IsIndicated { get; private set; }

    /// <summary>The visible ball; none without a window.</summary>
    public Prop? Prop
    {
        get => prop;
        set
        {
            if (prop != null)
                Host.View.Props.Remove(prop);
            prop = value;
            if (prop != null)
                Host.View.Props.Add(prop);
        }
    }

    public void Enable(bool enable) => Object.IsOn = enable;

    public void EnableTrail(bool enable)
    {
        EnableTrailEffects = enable && Host.Preferences.Get(GameData.PREFS_ENABLE_BALLTRAIL, 1) == 1;
        trail.Points.Clear();
        trail.Visible = EnableTrailEffects && !IsStopped;
    }

    public void EnableBallIndicator(bool enable)
    {
        IsIndicatorWanted = enable;
        IsIndicated = enable && !IsStopped;
    }

    BallColour ChooseColour()
    {
        var chosen = Host.Preferences;
        int format = chosen.Get(GameData.PREFS_MATCH_FORMAT, 0);
        bool isNight =
            chosen.Get(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY)
            is GameData.TIME_NIGHT
                or GameData.TIME_NIGHT_OVERCAST
                or GameData.TIME_EVENING;
        var test = isNight ? BallColour.Pink : BallColour.Red;
        return format switch
        {
            GameData.TEST => test,
            GameData.NET_PRACTICE => BallColour.Red,
            GameData.MY_CAREER_MATCH => chosen.Get(GameData.PREFS_LAST_SEL_PLAYER_TEAM_TYPE, "") switch
            {
                "STREET" => BallColour.Red,
                "SCHOOL" or "STATE" => test,
                _ => BallColour.White,
            },
            _ => BallColour.White,
        };
    }

    void ShowFlight()
    {
        trail.Points.Clear();
        trail.Visible = EnableTrailEffects;
        IsIndicated = IsIndicatorWanted;
    }

    void HideFlight()
    {
        trail.Visible = IsIndicated = false;
        trail.Points.Clear();
    }

    protected override void OnSwitchedOn()
    {
        Host.View.Trails.Add(trail);
        if (prop != null)
            prop.Visible = true;
    }

    protected override void OnSwitchedOff()
    {
        Host.View.Trails.Remove(trail);
        if (prop != null)
            prop.Visible = false;
    }

    protected override void OnDestroy() => Prop = null;

    protected override void OnLateStep()
    {
        Object.Position = Position;
        if (prop == null)
            return;
        if (!IsStopped)
            Spin();
        prop.Place = Matrix4x4.CreateScale(SeenSize()) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(Position);
        if (!trail.Visible)
            return;
        if (trail.Points.Count == Trail.MostPoints)
            trail.Points.RemoveAt(0);
        trail.Points.Add(Position);
    }

    /// <summary>A ball far away is drawn larger than it is, so that the eye can follow it.</summary>
    float SeenSize()
    {
        var eye = Host.View.Camera;
        float pictureHeight = 2 * Vector3.Distance(eye.Position, Position) * MathF.Tan(eye.FieldOfView * MathF.PI / 360);
        return Math.Clamp(LeastSeen * pictureHeight / (2 * body.Radius), 1, MostEnlarged);
    }

    /// <summary>Rolls over its way, faster the faster it flies.</summary>
    void Spin()
    {
        var axis = Vector3.Cross(Vector3.UnitY, Velocity);
        if (axis.LengthSquared() < 1)
            return;
        float degrees = Velocity.Length() * SpinOfSpeed * Time.Delta;
        turn = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * MathF.PI / 180) * turn);
    }
}
