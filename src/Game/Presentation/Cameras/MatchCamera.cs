using System.Numerics;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Geometry;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>
/// One of the cameras of a match. It sees for the player while its object is on; the camera manager keeps it to one at a time.
/// </summary>
abstract class MatchCamera : Component
{
    // Where its picture is no higher than this, nothing is seen. From far away a long lens would otherwise not tell a collar from the shirt below it.
    const float LeastHeight = 1;

    // But the grass right before a low eye is seen.
    const float GrassBefore = 2;

    public Vector3 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    public Quaternion Rotation
    {
        get => Object.Rotation;
        set => Object.Rotation = value;
    }

    public float FieldOfView { get; set; } = 40;
    public float Near { get; set; } = 1.5f;

    /// <summary>People who stand nearer are not in the way of this camera.</summary>
    public float NearestPerson { get; set; }

    /// <summary>Nor are things.</summary>
    public float NearestThing { get; set; }

    /// <summary>People who stand farther away aren't seen by it.</summary>
    public float FarthestPerson { get; set; } = float.MaxValue;

    /// <summary>Whom the picture is about: nobody else is in their way.</summary>
    public (Figure? One, Figure? Other) Leads { get; set; }

    /// <summary>Nobody else is seen at all.</summary>
    public bool ShowsOnlyLeads { get; set; }

    /// <summary>It shows a stroke, and not where the ball will pitch.</summary>
    public bool IsOfStroke { get; set; }

    /// <summary>Everything farther away is out of focus; zero keeps all sharp.</summary>
    public float BlurBeyond { get; set; }

    /// <summary>How soft that is, as a share of the picture's width.</summary>
    public float Blur { get; set; } = 0.0045f;

    /// <summary>How far the picture is moved aside, so that what lies over it hides nothing; 2 is its whole width.</summary>
    public float ShiftAcross { get; set; }

    /// <summary>There is still something to see for it. Without that, the view below shows through.</summary>
    public virtual bool HasPicture => true;

    /// <summary>Nothing happens before it that is worth a picture: the time until something does is passed over.</summary>
    public bool IsIdle { get; set; }

    public virtual void Enable(bool enable)
    {
        Object.IsOn = enable;
        IsIdle = false;
    }

    /// <summary>Moves there and turns towards the target.</summary>
    public void LookAt(Vector3 position, Vector3 target, float fov)
    {
        Position = position;
        FieldOfView = fov;
        TurnTo(target);
    }

    public void TurnTo(Vector3 target) => Rotation = Turn.Towards(target - Position);

    /// <summary>Turns a part of the way towards a point.</summary>
    public void TurnSlowly(Vector3 target, float part)
    {
        var before = Rotation;
        TurnTo(target);
        Rotation = Quaternion.Slerp(before, Rotation, Math.Clamp(part, 0, 1));
    }

    /// <summary>Sees for the player.</summary>
    public virtual void Aim(Camera eye)
    {
        (eye.Position, eye.Rotation, eye.FieldOfView) = (Position, Rotation, FieldOfView);
        float narrow = LeastHeight / (2 * MathF.Tan(float.DegreesToRadians(FieldOfView / 2)));
        eye.Near = MathF.Max(Near, MathF.Min(narrow, GrassBefore * Position.Y));
        eye.NearestPerson = NearestPerson;
        eye.NearestThing = NearestThing;
        eye.FarthestPerson = FarthestPerson;
        eye.WidestPerson = float.PositiveInfinity;
        eye.Leads = Leads;
        eye.ShowsOnlyLeads = ShowsOnlyLeads;
        eye.CoveredCorner = null;
        eye.Fences = [];
        (eye.Foreground, eye.Clear) = (null, null);
        eye.BlurBeyond = BlurBeyond;
        eye.Blur = Blur;
        eye.RidesAlong = false;
        eye.Shift = new(ShiftAcross, 0);
        eye.Haze = 1;
        eye.LeavesOutWhoGivesWay = eye.LooksOverRope = eye.IsOfRelease = false;
        eye.IsOfStroke = IsOfStroke;
    }

    /// <summary>How far beside the picture's middle a share of half its width reaches, for each unit of the way there.</summary>
    protected float Across(float share) =>
        share * MathF.Tan(float.DegreesToRadians(FieldOfView / 2)) * Host.Ui.Window.Width / Host.Ui.Window.Height;
}
