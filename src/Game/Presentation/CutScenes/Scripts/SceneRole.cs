using Zorvanta.Platform.Geometry;

namespace Zorvanta.Game.Presentation.CutScenes.Scripts;

/// <summary>Where somebody begins a scene, and what he does.</summary>
/// <param name="Start">His place on the stage. If it is null, he begins where he stands in the match.</param>
public sealed record SceneRole(string Who, Place? Start, bool IsMirrored, Beat[] Beats)
{
    /// <summary>Whether a left-hander plays this mirrored.</summary>
    public bool IsHanded { get; init; }

    /// <summary>Another role. If that one is left-handed, this role is on the other side of the stage, and mirrored.</summary>
    public string? Across { get; init; }

    /// <summary>Whether his places are those of the real ground, wherever the stage is.</summary>
    public bool IsFixed { get; init; }

    /// <summary>The role as it is played if these people are left-handed.</summary>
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

    public SceneRole Mirrored() =>
        this with
        {
            Start = Start?.Mirrored,
            IsMirrored = !IsMirrored,
            Beats = Array.ConvertAll(Beats, static beat => beat with { From = beat.From?.Mirrored, Goal = beat.Goal * Place.Mirror }),
        };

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
