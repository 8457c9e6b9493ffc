using System.Numerics;
using System.Reflection;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Timing;

namespace Zorvanta.Game.Foundation;

/// <summary>Chance, directions and delayed calls, as the whole match uses them.</summary>
static class Utility
{
    public delegate void INVOKE_FUNCTION();

    // The number of steps in a random fraction. Floats can't tell finer ones apart.
    const int RandomSteps = 1 << 24;

    static readonly string[] ordinals = ["1st", "2nd", "3rd", "4th", "5th", "6th", "7th", "8th", "9th", "10th"];

    /// <summary>Calls a function after some game time. It is dropped when the component's object is switched off.</summary>
    public static DelayedCall InvokeLater(Component behaviour, INVOKE_FUNCTION invokeFunction, float delay) =>
        behaviour.Host.Calls.After(behaviour, delay, new Action(invokeFunction));

    /// <summary>Gives an object a component whose public fields have the values of this one's.</summary>
    public static T CopyComponent<T>(T source, SceneObject destination)
        where T : Component, new() =>
        destination.Add<T>(copy =>
        {
            foreach (var field in typeof(T).GetFields(BindingFlags.Public | BindingFlags.Instance))
                field.SetValue(copy, field.GetValue(source));
        });

    /// <summary>A whole number from min up to, but not including, max.</summary>
    public static int Random(int min, int max) => Host.Current.Random.Next(min, max);

    /// <summary>A fraction from min to max, both included.</summary>
    public static float Random(float min, float max) =>
        min + (max - min) * (Host.Current.Random.Next(RandomSteps + 1) / (float)RandomSteps);

    public static T AnyOf<T>(IReadOnlyList<T> things) => things[Random(0, things.Count)];

    /// <summary>True once in max times. Which value below max is asked for makes no difference.</summary>
    public static bool Probablity(int value, int max) => value == Random(0, max);

    /// <summary>True value + 1 times in a hundred.</summary>
    public static bool ProbablityPercent(int value) => Random(0, 100) <= value;

    public static bool IsWithinRange(float value, float min, float max) => min <= value && value <= max;

    /// <summary>Layers 0 to 30 can be in a mask.</summary>
    public static bool IsSameLayer(int layer, int layerMask) => (layerMask & (1 << layer)) > 0;

    public static string NumberToName(int number) => number is >= 1 and <= 10 ? ordinals[number - 1] : "";

    /// <summary>How far an object would have to turn to look at a point, from 0 to 180 degrees.</summary>
    public static float Angle(Vector3 target, SceneObject obj)
    {
        Vector3 forward = obj.Place.Forward;
        Vector3 direction = target - obj.Position;
        return MathF.Atan2(Vector3.Cross(forward, direction).Length(), Vector3.Dot(forward, direction)) * (180 / MathF.PI);
    }

    public static bool IsFront(Vector3 target, SceneObject obj) => IsFront(obj.Place.Forward, target - obj.Position);

    public static bool IsFront(Vector3 forward, Vector3 targetDirection) => Vector3.Dot(forward, targetDirection) > 0;

    /// <summary>Whether the second object is in front of the first.</summary>
    public static bool IsForward(SceneObject obj1, SceneObject obj2) => IsFront(obj2.Position, obj1);

    /// <summary>1 if the target is to the right, -1 if it is to the left, and 0 straight ahead or behind.</summary>
    public static int AngleDir(Vector3 fwd, Vector3 targetDir, Vector3 up)
    {
        float side = Vector3.Dot(Vector3.Cross(fwd, targetDir), up);
        return side > 0 ? 1
            : side < 0 ? -1
            : 0;
    }

    public static Vector3 ProjectPointOnPlane(Vector3 planeOrigin, Vector3 planeNormal, Vector3 point)
    {
        var normal = Vector3.Normalize(planeNormal);
        return point - normal * Vector3.Dot(normal, point - planeOrigin);
    }
}
