/*
 * Finds by reflection which step methods a component's type overrides and caches the result as
 * flags, by which StepList.Add decides whether to take the component.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Zorvanta.Platform.Scenes;

/// <summary>The steps that a kind of component really has, so that only those are called.</summary>
[Flags]
enum StepKinds
{
    None = 0,
    Frame = 1,
    Physics = 2,
    Late = 4,
    Show = 8,
}

static class StepKindsOf
{
    static readonly ConcurrentDictionary<Type, StepKinds> known = [];

    /// <summary>
    /// A Screen that also overrides OnFrame gets 1 | 8 = 9.
    /// </summary>
    public static StepKinds ComponentType(Type type) =>
        known.GetOrAdd(type, static type =>
            (Has(type, nameof(Scenes.Component.OnFrame)) ? StepKinds.Frame : 0)
            | (Has(type, nameof(Scenes.Component.OnPhysicsStep)) ? StepKinds.Physics : 0)
            | (Has(type, nameof(Scenes.Component.OnLateStep)) ? StepKinds.Late : 0)
            | (Has(type, nameof(Scenes.Component.OnShow)) ? StepKinds.Show : 0)
        );

    /// <summary>
    /// An inherited method reports the class that last overrode it, so an override in an
    /// intermediate base class counts too.
    /// </summary>
    static bool Has(Type type, string step) =>
        type.GetMethod(step, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType != typeof(Component);
}
