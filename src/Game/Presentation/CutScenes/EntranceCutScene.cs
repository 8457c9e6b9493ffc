using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>
/// A scene in which people come in. It begins when they are dressed and the batsmen hold their bats; whoever has to wait long for that
/// looks at the curtain.
/// </summary>
abstract class EntranceCutScene : CutScene
{
    // Seconds that it waits for them: before the last scene's picture, until somebody is being dressed, and at most.
    const double Soon = 0.1;
    const double Patience = 5;
    const double LongPatience = 60;

    Action? enter;
    Component[] awaited = [];
    double asked;
    bool isCovered;

    ICurtain Curtain => field ??= Require<ICurtain>();

    protected void WhenReady(Action begin, params Component[] people)
    {
        awaited = people;
        enter = begin;
        asked = Time.Wall;
        isCovered = false;
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (enter is not { } begin)
            return;
        double waited = Time.Wall - asked;
        if (waited < LongPatience && AreStillToCome(waited))
        {
            Cover(waited);
            return;
        }
        enter = null;
        begin();
        if (isCovered)
            Curtain.Open();
    }

    // The people of the last scene may be looked at for a moment longer, but not an empty field.
    void Cover(double waited)
    {
        bool isFieldEmpty = Runner.Troupe.OnStage.Count == 0;
        if (isCovered || (!isFieldEmpty && waited < Soon))
            return;
        isCovered = true;
        if (isFieldEmpty)
            Curtain.Shut();
        else
            Curtain.Close();
    }

    bool AreStillToCome(double waited) => Host.HasWindow && Array.Exists(awaited, man => IsStillToCome(man, waited));

    // Once he is dressed he comes, however slow the machine is. Whom nobody dresses isn't waited for.
    bool IsStillToCome(Component man, double waited)
    {
        var actor = man.Object.Require<Actor>();
        bool isDressed = actor.Body != null && (actor.Held != null || man is not Batsman);
        return isDressed ? !actor.CanBeSeen : waited < Patience || BodyLoader.Of(Host).IsBusy;
    }
}
