using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Match.Rules;
using Zorvanta.Game.Match.Rules.Balls;
using Zorvanta.Game.Match.Rules.Engine;

namespace Zorvanta.Game.Match.Screens.Stadium;

/// <summary>How the crowd reacts to a ball: each side's people cheer their own, and most have come for the player's team.</summary>
sealed class CrowdCheers(MatchManager match, SoundManager sounds, Celebration celebration)
{
    // The volume of a cheer, as a share of the crowd's own.
    const float FourVolume = 0.5f;
    const float SixVolume = 1.05f;
    const float WicketVolume = 1.15f;

    // The visitors' followers are fewer, so their cheers are quieter. A groan is quieter than a cheer, too.
    const float VisitorsShare = 0.6f;
    const float GroanShare = 0.8f;

    const float ClapsForRunSeconds = 1.2f;
    const float ClapsForRunVolume = 0.5f;

    const float AfterglowSeconds = 5;

    BallInPlay? lastWicket;

    /// <summary>1 when something has just happened, and 0 when everybody has calmed down.</summary>
    public float Afterglow { get; private set; }

    MatchEngine Engine => match.Engine;

    public void Advance(float seconds)
    {
        Afterglow = MathF.Max(0, Afterglow - seconds / AfterglowSeconds);
        if (!sounds.IsResultCheered && WinningMoment.IsChaseWon(Engine))
            CheerResult(match.IsPlayerTeamBatting());
        ReactToWicket();
    }

    public void ReactToOutcome(BallResult[] results)
    {
        if (WinningMoment.IsChaseWon(Engine))
            return; // A won match has a roar of its own.
        float volume = results.Max(VolumeFor);
        if (volume > 0)
            Cheer(
                volume,
                match.IsPlayerTeamBatting(),
                results.Contains(BallResult.Sixer) || results.Contains(BallResult.Byes_Sixer) ? 6 : 4
            );
        else if (Engine.InPlay is { RunsSinceOverThrow: > 0, IsDecided: false } ball)
            sounds.Applaud(ClapsForRunSeconds, MathF.Min(1, ClapsForRunVolume * ball.RunsSinceOverThrow));
    }

    // A review reports no outcome, so the crowd watches the ball itself for a wicket.
    void ReactToWicket()
    {
        var ball = Engine.InPlay;
        if (ball == lastWicket || !ball.IsDecided || (ball.PendingWicket == null && ball.Dismissed == null))
            return;
        lastWicket = ball;
        bool isForPlayersTeam = !match.IsPlayerTeamBatting();
        if (isForPlayersTeam && WinningMoment.IsChaseBowledOut(Engine))
            CheerResult(isForPlayersTeam);
        else
            Cheer(WicketVolume, isForPlayersTeam);
        if (!isForPlayersTeam)
            sounds.Groan(GroanShare);
    }

    void CheerResult(bool isForPlayersTeam)
    {
        sounds.CheerResult(isForPlayersTeam);
        RiseFor(WicketVolume, isForPlayersTeam);
    }

    void Cheer(float volume, bool isForPlayersTeam, int number = 0)
    {
        sounds.Cheer(isForPlayersTeam ? volume : volume * VisitorsShare);
        RiseFor(volume, isForPlayersTeam, number);
    }

    void RiseFor(float volume, bool isForPlayersTeam, int number = 0)
    {
        float joy = MathF.Min(0.6f + volume * 0.5f, 1);
        celebration.Begin(isForPlayersTeam ? joy : -joy, number);
        Afterglow = 1;
    }

    static float VolumeFor(BallResult result) =>
        result switch
        {
            BallResult.Boundary or BallResult.Byes_Boundary => FourVolume,
            BallResult.Sixer or BallResult.Byes_Sixer => SixVolume,
            _ => 0,
        };
}
