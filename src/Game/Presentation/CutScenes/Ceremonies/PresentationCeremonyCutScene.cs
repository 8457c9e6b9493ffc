using Zorvanta.Game.BallPlay;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Presentation.CutScenes.Captions;
using Player = Zorvanta.Game.Foundation.Squads.XMLGamePlayers.Player;
using Side = Zorvanta.Game.Foundation.Squads.XMLGamePlayers.Team;

namespace Zorvanta.Game.Presentation.CutScenes.Ceremonies;

/// <summary>
/// A newcomer gets his cap, the winners of a final lift their cup, and a career's side that is knocked out sits in its dressing room.
/// </summary>
sealed class PresentationCeremonyCutScene : CutScene, IPresentationCeremonyCutScene
{
    const float CapPhotoAtSecond = 3;
    const float CupPhotoAtSecond = 13.5f;
    const float LocalCupPhotoAtSecond = 3.5f;

    // Semi-final, quarter-final, eliminator and second qualifier.
    static readonly string[] knockoutRounds = ["_SF", "_QF", "_E", "_Q2"];

    CeremonySet Set => field ??= Require<CeremonySet>();
    XMLGamePlayers Squads => field ??= Require<XMLGamePlayers>();
    string TeamType => MatchSetup.Read(Host.Preferences).PlayerTeamType;
    string CareerMatchType => Host.Preferences.Get(GameData.S_MYCAREER_MATCHTYPE, "ILF");
    bool IsCareer => Match.GetCareerBatsmanId() > 0;
    string Trophy => Path.GetFileName(ResourcePaths.Trophy(Match.GetCurrentMatchFormat(), CareerMatchType));

    public void StartCapPresentationCeremony(Side team, Action callback)
    {
        MiscManager.HideBannerAd();
        if (!Play("CapPresentation", CeremonyCast.ForDebut(team, Match.GetCareerBatsmanId(), Match.IsBeachMode()), callback))
            return;
        Set.HandOverCap();
        Match.CaptureScreenshot(CapPhotoAtSecond, GalleryPhoto);
    }

    public void StartPresentationCeremony(
        Side winningTeam,
        Player momPlayer,
        BatsmanScore topScorer,
        bool isTournamentFinals,
        Action callback
    )
    {
        MiscManager.HideBannerAd();
        Runner.Stop();
        bool playerWon = winningTeam.id == Match.GetPlayerTeamId();
        if (isTournamentFinals && TrophyTeam(winningTeam) is { } champions)
            CutSceneFieldersCupCelebration(CupSceneOf(TeamType), champions, takesPhotos: IsCareer && playerWon, callback);
        else if (!isTournamentFinals && IsCareer && !playerWon && Match.IsDressingRoomCelebMatch() && knockoutRounds.Any(IsRound))
            CutSceneFieldersDressingRoomSad(Squads.GetMyCurrentTeam(), callback);
        else
            callback();

        bool IsRound(string round) => CareerMatchType.EndsWith(round, StringComparison.Ordinal);
    }

    /// <summary>Street, school and club teams have no podium, and lift their captain on their shoulders.</summary>
    public void CutSceneFieldersCupCelebration(string scene, Side team, bool takesPhotos, Action callback)
    {
        if (!Play(scene, CaptainFirst(team), callback))
            return;
        bool hasPodium = Runner.Playing!.Cues.TryGetValue("lift", out float lift);
        After(lift, () => Commentary.Play(Comment.CaptainReceivesTrophy));
        Set.HandOver(Trophy);
        if (hasPodium)
        {
            Set.BuildPodium(Trophy, "CHAMPIONS");
            Set.LayFireworks();
        }
        MiscManager.StopBGM(); // otherwise two tunes would play at once
        Sounds.PlaySound(hasPodium ? SoundManager.SoundType.CupCeleb : SoundManager.SoundType.SchoolCupCeleb, loop: true);
        if (!takesPhotos)
            return;
        float delay = hasPodium ? CupPhotoAtSecond : LocalCupPhotoAtSecond;
        if (TeamType is "STREET" or "CLUB")
            Match.CaptureScreenshot(delay, GalleryPhoto);
        else
            TakePhotos(delay);
    }

    public void CutSceneFieldersDressingRoomSad(Side team, Action callback)
    {
        if (Play("DressingRoomSad", CaptainFirst(team), callback))
            Set.BuildDressingRoom();
    }

    // No match plays the next four scenes. Only the scene showcase does.

    public void CutSceneFieldersDressingRoomCelebration(Side team, Action callback)
    {
        if (Play("DressingRoomCelebration", CaptainFirst(team), callback))
            Set.BuildDressingRoom();
    }

    public void CutSceneFieldersMoMCelebration(Side team, Action callback) =>
        Play("MoMCelebration", CeremonyCast.HeroFirst(team, Match.GetCareerBatsmanId()), callback);

    public void CutSceneBikeRideCeleb(Side team, Action callback)
    {
        if (Play("BikeRideCeleb", CaptainFirst(team), callback))
            Set.BringBike();
    }

    /// <summary>
    /// The man of the match stands alone between the presenters, in his cap or the captain's hat, with his name and score below him.
    /// </summary>
    public void PresentManOfTheMatch(Side team, Player player, BatsmanScore card, Action callback)
    {
        if (Play("ManOfTheMatch", new(team, [(player, CeremonyCast.HatOf(player))]), callback, SetPlayerInfo(team, player, card)))
            Set.BuildPodium(Trophy, "MAN OF THE MATCH");
    }

    CricketerCaption SetPlayerInfo(Side team, Player player, BatsmanScore card) =>
        new(Badge(team.flag), player.name, team.country, "MAN OF THE MATCH")
        {
            Score = $"{card.runs}{(card.isOut ? "" : "*")}({card.balls})",
        };

    static string CupSceneOf(string teamType) =>
        teamType switch
        {
            "STREET" or "SCHOOL" or "CLUB" => "CupCelebration_LiftPlayer",
            "BSL" or "PPL" => "CupCelebration_V2",
            _ => "CupCelebration",
        };

    // A series goes to the side with more wins, whoever won the last match. Any other final is lost if it is tied.
    Side? TrophyTeam(Side winner)
    {
        var (mine, theirs) = (Squads.GetMyCurrentTeam(), Squads.GetMyOpponentTeam());
        if (Match.SeriesScore is not var (wins, losses))
            return winner.id == mine.id ? mine : theirs;
        if (winner.id == mine.id)
            wins++;
        else if (winner.id == theirs.id)
            losses++;
        if (wins == losses)
            return null;
        return wins > losses ? mine : theirs;
    }

    CeremonyCast CaptainFirst(Side team) => CeremonyCast.CaptainFirst(team, Match.IsStreetMatch());

    /// <returns>Whether scenes are shown. Otherwise this one is already over.</returns>
    bool Play(string scene, CeremonyCast cast, Action callback, params ICaption[] captions)
    {
        Runner.Play(scene, callback, null, captions);
        if (Runner.ShowsScenes)
            Set.PutUp(cast);
        return Runner.ShowsScenes;
    }
}
