using System.Numerics;

namespace Zorvanta.Platform.Motion;

/// <summary>Where a script wants the prop that the hands hold.</summary>
readonly record struct HandleGoal(Vector3 Top, Vector3 Blade, Vector3 Face)
{
    public static HandleGoal Of(PoseGoals goals)
    {
        var top = goals.Vector(Channel.Prop);
        return new HandleGoal(top, Vector3.Normalize(goals.Vector(Channel.Toe) - top), goals.Vector(Channel.Face));
    }
}
