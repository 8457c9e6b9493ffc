using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>Where somebody begins a scene, and what he does.</summary>
/// <param name="Start">On the stage; null for where he stands in the match.</param>
public sealed record SceneRole(string Who, Place? Start, bool IsMirrored, Beat[] Beats)
{
    /// <summary>A left-hander plays it the other way round.</summary>
    public bool IsHanded { get; init; }

    /// <summary>If that one is left-handed, he stands on the other side of the stage, and moves the other way round.</summary>
    public string? Across { get; init; }

    /// <summary>His places are those of the real ground, wherever the stage is.</summary>
    public bool IsFixed { get; init; }

    /// <summary>The role as it is when some are left-handed.</summary>
    public SceneRole For(Func<string, bool> isLeftHanded)
    {
        bool isLeft = IsHanded && isLeftHanded(Who);
        bool isAcross = Across is { } other && isLeftHanded(other);
        return isLeft || isAcross
            ? this with
            {
                Start = Start?.Mirrored,
                IsMirrored = isLeft || !IsMirrored,
                Beats = Array.ConvertAll(Beats, static beat => beat with { From = beat.From?.Mirrored }),
            }
            : this;
    }

    /// <summary>The role on the other side of the stage, with the other hand.</summary>
    public SceneRole Mirrored() =>
        this with
        {
            Start = Start?.Mirrored,
            IsMirrored = !IsMirrored,
            Beats = Array.ConvertAll(Beats, static beat => beat with { From = beat.From?.Mirrored, Goal = beat.Goal * Place.Mirror }),
        };

    /// <summary>The same role in a group that is put somewhere else.</summary>
    public SceneRole MovedTo(Place place) =>
        IsFixed
            ? this
            : this with
            {
                Start = Start is { } start ? place.Carry(start) : null,
                Beats = Array.ConvertAll(Beats, beat =>
                    beat with
                    {
                        From = beat.From is { } from ? place.Carry(from) : null,
                        Goal = beat.Goal is { } goal ? place.Carry(goal) : null,
                    }
                ),
            };
}
