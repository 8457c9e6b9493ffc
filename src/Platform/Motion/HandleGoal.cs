using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Where a script wants the prop that the hands hold.</summary>
/// <param name="Top">The top of the handle.</param>
/// <param name="Blade">The way to the end of the blade.</param>
/// <param name="Face">The way its face looks.</param>
readonly record struct HandleGoal(Vector3 Top, Vector3 Blade, Vector3 Face)
{
    public static HandleGoal Of(PoseGoals goals)
    {
        var top = goals.Vector(Channel.Prop);
        return new HandleGoal(top, Vector3.Normalize(goals.Vector(Channel.Toe) - top), goals.Vector(Channel.Face));
    }
}
