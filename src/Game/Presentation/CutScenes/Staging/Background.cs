using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>
/// The others of the match behind those whom a shot shows. Who would spoil it takes some steps aside, or is left out: he would stand before
/// somebody or stick out from behind him, look like a child beside him, or be cut off by an edge or a caption.
/// </summary>
sealed class Background
{
    // How many moments of the shot are looked at.
    const int Looks = 4;

    static readonly float[] stepsAside = [0, 10, -10, 20, -20, 32, -32, 46, -46];

    readonly IReadOnlyCollection<Performer> people;
    readonly View[] views = new View[Looks];

    /// <param name="viewAfter">The camera after so many seconds.</param>
    /// <param name="seconds">How long the shot is.</param>
    public Background(IReadOnlyCollection<Performer> people, Func<float, Camera> viewAfter, float seconds)
    {
        this.people = people;
        for (int look = 0; look < Looks; look++)
        {
            float after = seconds * look / (Looks - 1);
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
        // Times as far away as the nearest man whom it shows.
        const float FarEnough = 1.65f;

        // A part of the picture's height.
        const float Large = 0.45f;

        readonly Man[] shown =
        [
            .. people
                .Where(static one => !one.IsBystander)
                .Select(one => new Man(eye, one.Feet + one.WayIn(after)))
                .Where(static man => man.IsInPicture && man.Size > Large),
        ];

        public Camera Eye => eye;

        public bool IsSpoiltBy(Performer one, Vector3 aside)
        {
            var man = new Man(eye, one.Feet + aside + one.WayIn(after));
            return shown.Length > 0
                && man.IsInPicture
                && (man.IsCut || Array.Exists(shown, other => man.Away < other.Away * FarEnough || man.Covers(other)));
        }
    }

    readonly struct Man
    {
        const float Elbow = 4.5f;
        const float Tall = 19;
        const float Aspect = 16f / 9;

        // The score lies below, and names in the lower left corner.
        const float ScoreTop = 0.93f;
        const float NameTop = 0.76f;
        const float NameEnd = 0.55f;

        readonly Vector3 feet;
        readonly float half;

        public Man(Camera eye, Vector3 place)
        {
            feet = eye.Project(place, Aspect);
            Size = Tall / ViewAngle.HeightAt(Away, eye.FieldOfView);
            half = Size * Elbow / Tall / Aspect;
        }

        /// <summary>As a part of the picture's height.</summary>
        public float Size { get; }
        public float Away => feet.Z;
        public bool IsInPicture => Away > 0 && feet.X > -half && feet.X < 1 + half && feet.Y - Size < 1;
        public bool IsCut => feet.Y > (feet.X - half < NameEnd ? NameTop : ScoreTop) || feet.X < half || feet.X > 1 - half;

        public bool Covers(Man other) => MathF.Abs(feet.X - other.feet.X) < other.half + half / 2;
    }
}
