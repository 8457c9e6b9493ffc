/*
 * Picks the film, the comment and the sounds for a batsman who is out. A career's last exit
 * branches off to Retire before his runs are looked at; otherwise they choose a mood, and the mood
 * chooses the rest.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Presentation.CutScenes.Captions;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>The dismissed batsman walks off. His runs decide his mood. After the last match of a career, he takes more time.</summary>
sealed class BatsmanExitCutScene : CutScene, IBatsmanExitCutScene
{
    const int SHAME_RUNS = 0;
    const int FRUSTRATION_RUNS = 50;
    const float PhotoAtSecond = 17;
    const float ApplauseSeconds = 6;

    /// <summary>
    /// The names are part of the scene names given to Runner, such as BatsmanExit_Shame, so
    /// renaming a member changes which scene is asked for.
    /// </summary>
    public enum BatsmanMood
    {
        Shame,
        Frustrated,
        Proud,
    }

    public void StartBatsmenExitScene(string flag, BatsmanScore card, Action callback)
    {
        var caption = CricketerCaption.OfCard(Badge(flag), card);
        if (Retires(card.id))
        {
            Retire(card, caption, callback);
            return;
        }
        // The first arm that fits wins: 0 runs are shame, 1 to 50 frustration, and 51 or more
        // pride.
        var (mood, comment) = card.runs switch
        {
            <= SHAME_RUNS => (BatsmanMood.Shame, Comment.DuckOut),
            <= FRUSTRATION_RUNS => (BatsmanMood.Frustrated, Comment.OutBatsmanFrustrated),
            _ => (BatsmanMood.Proud, Comment.OutBatsmanProud),
        };
        Commentary.Play(comment);
        if (mood == BatsmanMood.Proud)
            Sounds.Applaud(ApplauseSeconds);
        Runner.Play($"BatsmanExit_{mood}", callback, BatsmanOf(card.id), caption with { HasDuck = mood == BatsmanMood.Shame });
    }

    void Retire(BatsmanScore card, CricketerCaption caption, Action callback)
    {
        Sounds.PlaySound(SoundManager.SoundType.Retired);
        TakePhotos(PhotoAtSecond);
        Runner.Play("RetireBatsmanExit", Finish, BatsmanOf(card.id), caption);

        // Starts the looping crowd noise again once the film is over, and only then lets the match
        // go on.
        void Finish()
        {
            Sounds.PlaySound(SoundManager.SoundType.AudienceNoise, loop: true);
            callback();
        }
    }
}
