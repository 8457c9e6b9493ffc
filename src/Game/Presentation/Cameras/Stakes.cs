using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Whether anything hangs on the play in the field just now: a catch, or a race with the ball for a wicket.</summary>
sealed class Stakes(ChasedPlay play)
{
    // Seconds for which one sees how something ended that was at stake.
    const float Outcome = 0.9f;

    /// <summary>Seconds before a high ball comes down.</summary>
    public const float BeforeCatch = 0.4f;

    // A throw that is so near to a wicket puts whoever runs to it in danger, if he has no farther to run than the second.
    const float NearWicket = 70;
    const float NearHome = 50;

    // Seconds for which it is still seen.
    float left;

    public bool AreNone => left <= 0;

    public void Follow(float seconds) => left = play.IsCaughtWithin(BeforeCatch) || IsRace ? Outcome : left - seconds;

    // Who is home there, or has just set off from the other end, is in no race.
    bool IsRace =>
        play is { IsRunning: true, IsThrown: true, BusyEnd: { } end, Batting.Running: var running }
        && Vector3.Distance(play.Ball.Position, ChasedPlay.WicketAt(end)) < NearWicket
        && !running.BatsmanInsideCrease(end)
        && running.BatsmanCreaseDistance(end) is > 0 and < NearHome * NearHome;
}
