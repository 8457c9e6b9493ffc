using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>The people in the background of a shot. Somebody who would spoil the picture takes some steps aside, or is left out.</summary>
sealed class Background
{
    // The shot is checked at so many moments, from its beginning to its end.
    const int MomentCount = 4;

    // To the right, the nearest first.
    static readonly float[] stepsAside = [0, 10, -10, 20, -20, 32, -32, 46, -46];

    readonly IReadOnlyCollection<Performer> people;
    readonly Moment[] moments = new Moment[MomentCount];

    /// <param name="cameraAfter">The camera as it will be after some seconds.</param>
    public Background(IReadOnlyCollection<Performer> people, Func<float, Camera> cameraAfter, float seconds)
    {
        this.people = people;
        for (int i = 0; i < MomentCount; i++)
        {
            float after = seconds * i / (MomentCount - 1);
            moments[i] = new(cameraAfter(after), after, people);
        }
    }

    public void Arrange()
    {
        var right = moments[0].Eye.Right;
        foreach (var bystander in people.Where(static one => one.IsBystander))
        {
            int place = Array.FindIndex(stepsAside, step => IsFree(bystander, right * step));
            bystander.IsLeftOut = place < 0;
            if (place >= 0)
                bystander.Object.Position += right * stepsAside[place];
        }
    }

    bool IsFree(Performer one, Vector3 aside)
    {
        const float elbowRoom = 9;
        return !Array.Exists(moments, moment => moment.IsSpoiltBy(one, aside))
            && (aside == default || people.All(other => other == one || Vector3.Distance(other.Feet, one.Feet + aside) > elbowRoom));
    }

    sealed class Moment(Camera eye, float after, IReadOnlyCollection<Performer> people)
    {
        // Somebody in the background must be at least this many times as far away as the people in front.
        const float LeastDistanceRatio = 1.65f;

        // Somebody is in front if he takes more than this share of the picture's height.
        const float LeastShareInFront = 0.45f;

        readonly Man[] inFront =
        [
            .. people
                .Where(static one => !one.IsBystander)
                .Select(one => new Man(eye, one.Feet + one.WayIn(after)))
                .Where(static man => man.IsInPicture && man.Size > LeastShareInFront),
        ];

        public Camera Eye => eye;

        public bool IsSpoiltBy(Performer one, Vector3 aside)
        {
            var man = new Man(eye, one.Feet + aside + one.WayIn(after));
            return inFront.Length > 0
                && man.IsInPicture
                && (man.IsCut || Array.Exists(inFront, other => man.Away < other.Away * LeastDistanceRatio || man.Covers(other)));
        }
    }

    readonly struct Man
    {
        const float HalfWidth = 4.5f;
        const float Height = 19;
        const float Aspect = 16f / 9;

        // Where the score begins, as a share of the picture's height from its upper edge.
        const float ScoreTop = 0.93f;

        // Where the name in the lower left corner begins, and how far it reaches to the right.
        const float NameTop = 0.76f;
        const float NameEnd = 0.55f;

        readonly Vector3 feet;
        readonly float halfWidth;

        public Man(Camera eye, Vector3 place)
        {
            feet = eye.Project(place, Aspect);
            Size = Height / ViewAngle.HeightAt(Away, eye.FieldOfView);
            halfWidth = Size * HalfWidth / Height / Aspect;
        }

        /// <summary>The share of the picture's height that he takes.</summary>
        public float Size { get; }

        public float Away => feet.Z;
        public bool IsInPicture => Away > 0 && feet.X > -halfWidth && feet.X < 1 + halfWidth && feet.Y - Size < 1;
        public bool IsCut => feet.Y > (feet.X - halfWidth < NameEnd ? NameTop : ScoreTop) || feet.X < halfWidth || feet.X > 1 - halfWidth;

        public bool Covers(Man other) => MathF.Abs(feet.X - other.feet.X) < other.halfWidth + halfWidth / 2;
    }
}
