using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Batting;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>A scene in which batsmen come in. It begins when they are dressed and hold their bats, so that nobody plays without.</summary>
abstract class EntranceCutScene : CutScene
{
    // Seconds that it waits for them at most.
    const double Patience = 4;

    Action? enter;
    Batsman[] awaited = [];
    double latest;

    bool AreReady => !Host.HasWindow || Array.TrueForAll(awaited, IsReady);

    protected void WhenReady(Action begin, params Batsman[] batsmen)
    {
        awaited = batsmen;
        enter = begin;
        latest = Time.Wall + Patience;
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (enter is not { } begin || !(AreReady || Time.Wall > latest))
            return;
        enter = null;
        begin();
    }

    static bool IsReady(Batsman batsman) => batsman.Object.Require<Actor>() is { Body: not null, Held: not null };
}
