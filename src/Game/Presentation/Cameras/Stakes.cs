using System.Numerics;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Whether anything hangs on the play in the field just now: a catch, or a race with the ball for a wicket.</summary>
sealed class Stakes(ChasedPlay play)
{
    // Seconds for which one sees how something ended that was at stake.
    const float Outcome = 0.9f;

    /// <summary>Seconds before a high ball comes down.</summary>
    public const float BeforeCatch = 0.4f;

    // Who still runs when a throw is so near is in danger.
    const float NearWicket = 70;

    // Seconds for which it is still seen.
    float left;

    public bool AreNone => left <= 0;

    public void Follow(float seconds) => left = play.IsCaughtWithin(BeforeCatch) || IsRace ? Outcome : left - seconds;

    bool IsRace =>
        play is { IsRunning: true, IsThrown: true, BusyEnd: { } end }
        && Vector3.Distance(play.Ball.Position, ChasedPlay.WicketAt(end)) < NearWicket;
}
