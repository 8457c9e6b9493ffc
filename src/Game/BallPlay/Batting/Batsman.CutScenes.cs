using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Batting;

// The scenes between the balls: he plays his part in the middle, and then stands again where he stood.
public sealed partial class Batsman
{
    Place before;

    /// <summary>Takes the middle of a scene and plays his part. Its motions are a right-hander's, whoever he is.</summary>
    public void TakeStage(string part)
    {
        CurrentState = State.Idle;
        before = Object.Place;
        Object.Place = Place.Origin;
        actor.IsLeftHanded = false;
        Play(part);
    }

    /// <summary>Goes back to where he stood before.</summary>
    public void LeaveStage(string next = "stand", float fade = 0)
    {
        Object.Place = before;
        actor.IsLeftHanded = IsLeftHand;
        Play(next, fade);
    }

    /// <summary>Plays a part where he stands.</summary>
    public void PlayPart(string part)
    {
        CurrentState = State.Idle;
        Play(part);
    }

    /// <summary>Back to watching the bowler.</summary>
    public void LeaveStageAsNonStriker() => LeaveStage(NonStrikerIdle);
}
