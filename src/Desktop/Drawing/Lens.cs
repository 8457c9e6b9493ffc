using System.Numerics;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Desktop.Drawing;

/// <summary>The camera for one frame, and what it can see at all.</summary>
readonly struct Lens
{
    public readonly Matrix4x4 ViewProjection;
    public readonly Vector3 Eye;
    public readonly Vector3 Right;
    public readonly Vector3 Up;
    public readonly Vector3 Forward;

    /// <summary>The width and height of a pixel, where the picture reaches from −1 to 1.</summary>
    public readonly Vector2 Pixel;

    // How many directions to each side of an eye are tried.
    const int Directions = 12;

    // What lies a little beside the picture counts, too: up to so many times half its width.
    const float Beside = 1.5f;

    // World units: how far the grass reaches from the middle of the field, and how high the boards behind it are.
    const float GrassReach = 610;
    const float BoardHeight = 15;

    // Up to this share of the distance from which all is blurred, all is sharp.
    const float FullySharp = 0.75f;

    // Sharpness changes evenly between the corners of a piece of grass, so one that reaches into the blur isn't fully sharp anywhere.
    const float GrassPieceLength = 40;

    // A camera that looks down more steeply than this sees no distance. 1 would be straight down.
    const float MostSteepness = 0.7f;

    readonly Vector4 left;
    readonly Vector4 right;
    readonly Vector4 bottom;
    readonly Vector4 top;
    readonly float pixelsPerUnit; // one unit away from the eye
    readonly int height;

    public Lens(Camera camera, int width, int height)
    {
        var m = ViewProjection = camera.ViewProjection((float)width / height);
        Eye = camera.Position;
        Right = camera.Right;
        Up = camera.Up;
        Forward = camera.Forward;
        Pixel = new(2f / width, 2f / height);
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41);
        Vector4 y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 w = new(m.M14, m.M24, m.M34, m.M44);
        left = Plane(w + x);
        right = Plane(w - x);
        bottom = Plane(w + y);
        top = Plane(w - y);
        this.height = height;
        pixelsPerUnit = height / ViewAngle.HeightAt(1, camera.FieldOfView);
    }

    public bool Sees(Vector3 centre, float radius)
    {
        var point = new Vector4(centre, 1);
        return Vector4.Dot(left, point) > -radius
            && Vector4.Dot(right, point) > -radius
            && Vector4.Dot(bottom, point) > -radius
            && Vector4.Dot(top, point) > -radius
            && Vector3.Dot(centre - Eye, Forward) > -radius;
    }

    public bool Sees(in Bounds box)
    {
        var centre = new Vector4(box.Centre, 1);
        var reach = new Vector4(box.Reach, 0);
        return Reaches(left, centre, reach)
            && Reaches(right, centre, reach)
            && Reaches(bottom, centre, reach)
            && Reaches(top, centre, reach)
            && Vector3.Dot(box.Centre - Eye, Forward) > -Vector3.Dot(Vector3.Abs(Forward), box.Reach);
    }

    static bool Reaches(Vector4 side, Vector4 centre, Vector4 reach) => Vector4.Dot(side, centre) > -Vector4.Dot(Vector4.Abs(side), reach);

    /// <summary>How far the picture's upper corners have moved since an earlier lens, where 1 is half of the picture.</summary>
    public float Moved(in Matrix4x4 since) => MathF.Max(Moved(since, side: -1), Moved(since, side: 1));

    float Moved(in Matrix4x4 since, int side)
    {
        const float afar = 1000;
        var corner = new Vector4(Eye + afar * (Forward + PixelAngle * (Right * (side / Pixel.X) + Up / Pixel.Y)), 1);
        var (before, now) = (Vector4.Transform(corner, since), Vector4.Transform(corner, ViewProjection));
        return (before / before.W - now / now.W).Length();
    }

    /// <summary>The length of a pixel, one unit away from the eye.</summary>
    public float PixelAngle => 1 / pixelsPerUnit;

    /// <summary>How many pixels long something is in the picture.</summary>
    public float Pixels(Vector3 place, float length) => length * pixelsPerUnit / Math.Max(Vector3.Distance(place, Eye), 1);

    /// <summary>How much of the ground one pixel covers in the middle of the picture and at its upper edge. It may be infinite.</summary>
    public (float InMiddle, float AtTop) GroundPerPixel => (GroundCovered(Forward), GroundCovered(Forward + Up * HalfHeight));

    // Half the picture's height, one unit away from the eye.
    float HalfHeight => height / (2 * pixelsPerUnit);

    /// <summary>How high in the picture ground can lie that is nearer than this, from 0 to 1.</summary>
    public float GroundHeight(float nearerThan)
    {
        float reach = MathF.Sqrt(MathF.Max(nearerThan * nearerThan - Eye.Y * Eye.Y, 0));
        float ahead = MathF.Atan2(Forward.X, Forward.Z);
        float highest = -1;
        for (int i = -Directions; i <= Directions; i++)
        {
            var (x, z) = MathF.SinCos(ahead + MathF.PI / 2 * i / Directions);
            var seen = Vector4.Transform(new Vector4(Eye.X + x * reach, 0, Eye.Z + z * reach, 1), ViewProjection);
            if (MathF.Abs(seen.X) <= Beside * seen.W)
                highest = MathF.Max(highest, seen.Y / seen.W);
        }
        return Math.Clamp(highest / 2 + 0.52f, 0, 1);
    }

    /// <summary>Up to which height the picture shows only sharp ground, if everything is blurred beyond a distance. From 0 to 1.</summary>
    public float SharpGround(float blurBeyond)
    {
        float away = FullySharp * blurBeyond - GrassPieceLength;
        if (away <= Eye.Y || Forward.Y < -MostSteepness || !BeginsOnGrass())
            return 0;
        float reach = MathF.Sqrt(away * away - Eye.Y * Eye.Y);
        float ahead = MathF.Atan2(Forward.X, Forward.Z);
        float side = MathF.Atan(HalfHeight * Pixel.Y / Pixel.X) * Beside;
        float lowest = 1;
        for (int i = -Directions; i <= Directions; i++)
        {
            var (x, z) = MathF.SinCos(ahead + side * i / Directions);
            var place = new Vector3(Eye.X + x * reach, 0, Eye.Z + z * reach);
            var seen = Vector4.Transform(new Vector4(place, 1), ViewProjection);
            lowest = place.Length() > GrassReach || seen.W <= 0 ? -1 : MathF.Min(lowest, seen.Y / seen.W);
            if (lowest <= -1)
                return 0;
        }
        return lowest / 2 + 0.5f;
    }

    // From behind the boards, a long lens looks over them, so that even the lower edge of its picture lies on the field.
    bool BeginsOnGrass()
    {
        float outside = (Eye with { Y = 0 }).Length() - GrassReach;
        if (outside <= 0)
            return true;
        for (int side = -1; side <= 1; side++)
        {
            var corner = Forward + (Right * (side * Pixel.Y / Pixel.X) - Up) * HalfHeight;
            var place = Eye - corner * (Eye.Y / corner.Y);
            float overBoards = Eye.Y * (1 - outside / Vector3.Distance(place, Eye));
            if (corner.Y >= 0 || place.Length() > GrassReach || overBoards < BoardHeight)
                return false;
        }
        return true;
    }

    float GroundCovered(Vector3 direction)
    {
        float steepness = -direction.Y / direction.Length();
        return steepness <= 0 ? float.PositiveInfinity : Eye.Y / (steepness * steepness * pixelsPerUnit);
    }

    static Vector4 Plane(Vector4 side) => side / new Vector3(side.X, side.Y, side.Z).Length();
}
