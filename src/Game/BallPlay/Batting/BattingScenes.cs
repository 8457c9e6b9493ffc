using Zorvanta.Platform.Scenes;
using static Zorvanta.Game.BallPlay.Batting.BattingScene;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>Lends the batsmen to the scenes between the balls, and puts them back. The parts are words of the batsmen's page of motions.</summary>
public sealed class BattingScenes(BattingLineup lineup)
{
    // What a non-striker does after a scene depends on the bowler's side.
    const string Watching = "watching";

    enum Who
    {
        Striker,
        NonStriker,
    }

    enum Staging
    {
        /// <summary>The motion carries its own place, seen from the middle of the pitch, and is a right-hander's.</summary>
        Centre,
        InPlace,
    }

    /// <param name="After">What he does when the scene ends; with none he goes on as he is.</param>
    sealed record Role(Who Who, string Part, Staging Staging = Staging.Centre, string? After = "stand", float Fade = 0);

    // csharpier-ignore
    static readonly Dictionary<BattingScene, Role[]> roles = new()
    {
        [DRS]                       = [new(Who.Striker, "review_striker", After: "stance"),
                                       new(Who.NonStriker, "review_non_striker", After: Watching)],
        [AppealDRS]                 = [new(Who.Striker, "ask_for_review", Staging.InPlace, After: null)],
    };

    readonly Dictionary<Batsman, Place> placesBefore = [];

    public void Begin(BattingScene scene)
    {
        foreach (var role in roles[scene])
            Take(Cast(role.Who), role);
    }

    public void End(BattingScene scene)
    {
        foreach (var role in roles[scene])
            Leave(Cast(role.Who), role);
    }

    void Take(Batsman batsman, Role role)
    {
        if (role.Staging == Staging.Centre)
        {
            placesBefore[batsman] = batsman.Object.Place;
            (batsman.Object.Place, batsman.Body.IsMirrored) = (Place.Origin, false);
        }
        batsman.CurrentState = Batsman.State.Idle;
        batsman.Body.Play(role.Part);
    }

    void Leave(Batsman batsman, Role role)
    {
        if (role.Staging == Staging.Centre && placesBefore.Remove(batsman, out var place))
            (batsman.Object.Place, batsman.Body.IsMirrored) = (place, batsman.IsLeftHand);
        if (role.After != null)
            batsman.Body.Play(role.After == Watching ? batsman.NonStrikerIdle : role.After, role.Fade);
    }

    Batsman Cast(Who who) => who == Who.Striker ? lineup.Striker : lineup.NonStriker;
}
