/*
 * Gives neutral answers for the score, commentary, delivery camera, field and replay, so that code
 * which requires these interfaces also runs in a practice without a match. It keeps no state:
 * numbers are zero, questions about outs, sixes and replays get false, and commands do nothing.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Training;

/// <summary>
/// Stands in for all that the nets lack. A recipe adds it last, so that the real things are found first where there are any.
/// </summary>
sealed class EmptyGround : Component, IScorecard, ICommentator, IDeliveryCamera, IField, IReplayStatus
{
    public XMLGamePlayers.Player Striker => default;
    public XMLGamePlayers.Player NonStriker => default;
    public int StrikerId => 0;
    public int BallsComplete => 0;
    public int BallsCompletePerOver => 0;
    public int RunsPerBall => 0;
    public float CurrentRunRate => 0;
    public bool ReversesSwipes => false;
    public ProfileStrength FieldStrength => ProfileStrength.OF_Balanced;

    /// <summary>
    /// True for any number of seconds, so the field never makes a run look too risky.
    /// </summary>
    public bool LeavesTime(float seconds) => true;

    public bool SurelyLeavesTime(float seconds) => true;

    public bool IsSixCertain => false;

    public bool IsReplayPlaying => false;

    /// <summary>
    /// Builds a new score on each call, with only the asked id filled in. Asking for 7 gives a
    /// score with id 7 and the defaults elsewhere.
    /// </summary>
    public BatsmanScore GetBatsmanScore(int id) => new() { id = id };

    public bool IsBatsmanOut(int id) => false;

    public void UpdateProfile(string teamId, XMLGamePlayers.Player profile) { }

    public void Play(Comment comment) { }

    public void Queue(params Comment[] comments) { }

    public void EnableBowlerCamera() { }

    public void FocusPitchTargetSelection() { }

    public void PlayBowlingAnimation(BowlingType type, BowlingSide side, Actor runner) { }
}
