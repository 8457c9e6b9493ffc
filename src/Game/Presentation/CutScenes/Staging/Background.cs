using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>The players in the background of a shot. Somebody who would spoil the picture takes some steps aside, or is left out.</summary>
sealed class Background
{
    const int Moments = 4;

    static readonly float[] stepsAside = [0, 10, -10, 20, -20, 32, -32, 46, -46];

    readonly IReadOnlyCollection<Performer> people;
    readonly View[] views = new View[Moments];

    public Background(IReadOnlyCollection<Performer> people, Func<float, Camera> viewAfter, float seconds)
    {
        this.people = people;
        for (int look = 0; look < Moments; look++)
        {
            float after = seconds * look / (Moments - 1);
            views[look] = new(viewAfter(after), after, people);
        }
    }

    public void Arrange()
    {
        var right = views[0].Eye.Right;
        foreach (var one in people.Where(static one => one.IsBystander))
        {
            float? free = stepsAside.Select(static step => (float?)step).FirstOrDefault(step => IsFree(one, right * step!.Value));
            one.IsLeftOut = free == null;
            one.Object.Position += right * free.GetValueOrDefault();
        }
    }

    bool IsFree(Performer one, Vector3 aside)
    {
        const float elbowRoom = 9;
        return Array.TrueForAll(views, view => !view.IsSpoiltBy(one, aside))
            && (aside == default || people.All(other => other == one || Vector3.Distance(other.Feet, one.Feet + aside) > elbowRoom));
    }

    sealed class View(Camera eye, float after, IReadOnlyCollection<Performer> people)
    {
        // How many times as far away as the nearest person in front somebody must be, at least.
        const float LeastDistanceRatio = 1.65f;

        // People who take this share of the picture's height count as being in front.
        const float LeastShareInFront = 0.45f;

        readonly Man[] shown =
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
            return shown.Length > 0
                && man.IsInPicture
                && (man.IsCut || Array.Exists(shown, other => man.Away < other.Away * LeastDistanceRatio || man.Covers(other)));
        }
    }

    readonly struct Man
    {
        const float HalfWidth = 4.5f;
        const float Height = 19;
        const float Aspect = 16f / 9;

        // The display of the score is below this height of the picture, and a name in its lower left corner.
        const float ScoreTop = 0.93f;
        const float NameTop = 0.76f;
        const float NameEnd = 0.55f;

        readonly Vector3 feet;
        readonly float half;

        public Man(Camera eye, Vector3 place)
        {
            feet = eye.Project(place, Aspect);
            Size = Height / ViewAngle.HeightAt(Away, eye.FieldOfView);
            half = Size * HalfWidth / Height / Aspect;
        }

        public float Size { get; }
        public float Away => feet.Z;
        public bool IsInPicture => Away > 0 && feet.X > -half && feet.X < 1 + half && feet.Y - Size < 1;
        public bool IsCut => feet.Y > (feet.X - half < NameEnd ? NameTop : ScoreTop) || feet.X < half || feet.X > 1 - half;

        public bool Covers(Man other) => MathF.Abs(feet.X - other.feet.X) < other.half + half / 2;
    }
}
