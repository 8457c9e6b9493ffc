using System.Numerics;
using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>A high ball flies off over the field, and he who has hit it looks after it. The camera is in the grass behind his shoulder.</summary>
sealed class LoftView(MatchCamera camera)
{
    const float Away = 50;
    const float InTheGrass = 3.5f;

    // Degrees beside the ball's way: from there one sees his face, and the ball still flies into the picture.
    const float Aside = 42;

    // Degrees: how much it sees, how far beside the middle he stands, and how far below him the picture begins.
    const float Lens = 37;
    const float ManAside = 18;
    const float BelowFeet = 7;

    // The map lies over the upper right corner. Only for a good look at his chest does the ball fly there.
    const float Covered = 0.6f;

    Vector3 way;
    float side;

    /// <param name="hit">Where the ball flies.</param>
    /// <param name="facing">Where his chest points.</param>
    public void Begin(Vector3 hit, Vector3 facing)
    {
        var (left, right) = (From(hit, -1), From(hit, 1));
        side = Vector3.Dot(facing, right - left) > Covered ? 1 : -1;
        way = From(hit, side);
    }

    public void Follow(Vector3 man)
    {
        camera.FieldOfView = Lens;
        camera.Position = man + way * Away + Vector3.UnitY * InTheGrass;
        camera.Rotation = Turn.By(BelowFeet - Lens / 2, Turn.YawOf(-way) + side * ManAside);
    }

    // From him to the camera. With 1, the ball flies to the right.
    static Vector3 From(Vector3 hit, float side) => Vector3.Transform(-Vector3.Normalize(hit with { Y = 0 }), Turn.Yaw(-side * Aside));
}
