/*
 * Plays the two entrances of an innings, each begun by its own call with its own callback. Both go
 * through WhenReady, which holds the scene back until the people named are ready or the wait has
 * run out. Only then is the scene itself started, and the callback is handed on to it.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Fielding;
using Zorvanta.Game.Foundation.Squads;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>An innings begins: the fielders come on to the field, and then the opening batsmen.</summary>
sealed class PlayersEntryCutScene : EntranceCutScene, IPlayersEntryCutScene
{
    const float PhotoAtSecond = 5;

    public void StartFieldersEntryScene(Action callback)
    {
        Commentary.Queue(Comment.PitchAssessment);
        // The striker is waited for together with the fielders. As a batsman, he is ready only
        // when he also holds something.
        WhenReady(() => Runner.Play("FieldersEntry", callback), [.. Require<FielderController>().Team.Fielders, Batting.Striker]);
    }

    public void StartBatsmenEntryScene(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, string flag, Action callback) =>
        WhenReady(() => Play(striker, nonStriker, flag, callback), Batting.Striker, Batting.NonStriker);

    void Play(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker, string flag, Action callback)
    {
        // Queued here and not in the caller, so that it comes only once the wait is over.
        Commentary.Queue(Comment.BatsmenEntry);
        if (Retires(striker.id) || Retires(nonStriker.id))
        {
            TakePhotos(PhotoAtSecond);
            // One man is the hero of this scene. If both retire, it is the striker.
            Runner.Play("RetireBatsmenEntry", callback, BatsmanOf(Retires(striker.id) ? striker.id : nonStriker.id));
        }
        else
            Runner.Play("BatsmenEntry", callback, BatsmanOf(striker.id), Introduction(flag, nonStriker), Introduction(flag, striker));
    }
}
