namespace Zorvanta.Game.BallPlay;

/// <summary>What a bowler knows of the field that is set for him.</summary>
public interface IField
{
    ProfileStrength FieldStrength { get; }
}
