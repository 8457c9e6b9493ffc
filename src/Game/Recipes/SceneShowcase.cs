/*
 * Brings a match to the point just before its first ball, then plays single scenes on demand.
 * OnFrame confirms the selectors as they open, until the bowler is chosen, and then sets IsReady.
 * Play turns a name into a starting function, clears the view and calls that function. It doesn't
 * check IsReady, so callers have to wait for it: many rows take the striker, the bowler or the
 * teams from the running match.
 */
using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Batting;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Match.Screens.Selection;
using Zorvanta.Game.Presentation.CutScenes;
using Zorvanta.Game.Presentation.CutScenes.BetweenBalls;
using Zorvanta.Game.Presentation.CutScenes.Ceremonies;
using Zorvanta.Game.Presentation.CutScenes.Intro;
using Zorvanta.Game.Screens;
using Zorvanta.Platform.Scenes;
using static Zorvanta.Game.Presentation.CutScenes.BatsmanShowOffCutScene;
using static Zorvanta.Game.Presentation.CutScenes.PlayersExitCutScene;

namespace Zorvanta.Game.Recipes;

/// <summary>Stops a match before its first ball, and plays any scene in it with made-up figures, for the gallery and the tests.</summary>
public sealed class SceneShowcase : Component
{
    /// <summary>Whether both sides are on the field.</summary>
    public bool IsReady { get; private set; }

    /// <summary>
    /// Looked up once and kept in the backing field, since OnFrame uses it on each frame until the
    /// match is ready. The properties below look their component up at each use.
    /// </summary>
    CutSceneRunner Runner => field ??= Require<CutSceneRunner>();
    BattingLineup Batting => Require<BattingController>().Lineup;
    PresentationCeremonyCutScene Ceremony => Require<PresentationCeremonyCutScene>();
    XMLGamePlayers.Team Mine => Require<XMLGamePlayers>().GetMyCurrentTeam();
    IntermediatCutScene Between => Require<IntermediatCutScene>();
    StumpController Stumps => Require<StumpController>();
    XMLGamePlayers.Player Bowler => Require<BowlingController>().GetBowler().GetProfile();
    string Flag => Batting.BattingTeam.flag;

    /// <summary>
    /// Scenes that have captions or props are started in the way in which the match starts them. The others need no row here.
    /// </summary>
    public void Play(string scene, Action callback)
    {
        // The switch only chooses a function; nothing starts until the call below it. The order of
        // the last rows matters: a name without its own row is tried as a member of the Scene
        // enum, and only then goes to the runner by name. TryParse respects case, and it also
        // accepts a number written as text.
        Action start = scene switch
        {
            "MatchIntro" => Intro,
            "BatsmenEntry" => () =>
                Require<PlayersEntryCutScene>()
                    .StartBatsmenEntryScene(Batting.Striker.GetProfile(), Batting.NonStriker.GetProfile(), Flag, callback),
            "BatsmanEnter" => () => Require<BatsmanEnterCutScene>().StartBatsmenEnterScene(Flag, Batting.Striker.GetProfile(), callback),
            "BatsmanExit_Shame" => () => Exit(0),
            "BatsmanExit_Frustrated" => () => Exit(23),
            "BatsmanExit_Proud" => () => Exit(87),
            "BatsmanShowOff_HalfCentury" => () => Milestone(Century.Half, 52),
            "BatsmanShowOff_FullCentury" => () => Milestone(Century.Full, 103),
            "BowlerIntro_Fast" => () => Introduce(BowlingType.RightArmFast),
            "BowlerIntro_MediumFast" => () => Introduce(BowlingType.LeftArmMediumFast),
            "BowlerIntro_Spin" => () => Introduce(BowlingType.RightArmOffSpin),
            "PlayersExit_BattingTeamWon" => () => Leave(ExitType.BattingTeamWon),
            "PlayersExit_BowlingTeamWon" => () => Leave(ExitType.BowlingTeamWon),
            "CapPresentation" => () => Ceremony.StartCapPresentationCeremony(Mine, callback),
            "CupCelebration" or "CupCelebration_V2" or "CupCelebration_LiftPlayer" => () =>
                Ceremony.CutSceneFieldersCupCelebration(scene, Mine, takesPhotos: false, callback),
            "DressingRoomSad" => () => Ceremony.CutSceneFieldersDressingRoomSad(Mine, callback),
            "DressingRoomCelebration" => () => Ceremony.CutSceneFieldersDressingRoomCelebration(Mine, callback),
            "MoMCelebration" => () => Ceremony.CutSceneFieldersMoMCelebration(Mine, callback),
            "BikeRideCeleb" => () => Ceremony.CutSceneBikeRideCeleb(Mine, callback),
            "ManOfTheMatch" => () => Ceremony.PresentManOfTheMatch(Batting.BattingTeam, Batting.Striker.GetProfile(), Card(57), callback),
            "DRSBatsmenFocus" => () => Require<DRSCutScene>().Confer(Team.Batting),
            "DRSFieldersFocus" => () => Require<DRSCutScene>().Confer(Team.Bowling),
            "DRSBatsmenCloseUp" => () => Require<DRSCutScene>().AskForReview(Team.Batting),
            "DRSFieldersCloseUp" => () => Require<DRSCutScene>().AskForReview(Team.Bowling),
            "CheerLeadersDance" => () => Between.StartCheerLeadersDance(callback),
            "CommentaryEnglish" => () => Commentators(GameData.COMM_ENGLISH),
            "CommentaryHindi" => () => Commentators(GameData.COMM_HINDI),
            _ when Enum.TryParse(scene, out IntermediatCutScene.Scene kind) => () => Between.Show(kind, callback),
            _ => () => Runner.Play(scene, callback),
        };
        // The match intro is switched off for all scenes, and only Intro switches it on again.
        // This must therefore come before the chosen function runs.
        Require<MatchIntroScene>().Enable(false);
        Stumps.Rebuild();
        // Open on an open curtain would still clear its announcement and
        // IsCurtainDontOverrideEnabled, so it is called only on a closed one.
        if (Require<Curtain>().IsClosed)
            Require<Curtain>().Open();
        start();

        void Intro()
        {
            Require<MatchIntroScene>().Enable(true);
            Require<MatchIntroScene>().PlayFilm(callback);
        }
        void Commentators(int language)
        {
            // StartCommentaryScene isn't told the language, so it is set in the preferences first.
            // The setting stays after the scene has ended.
            Host.Preferences.Set(GameData.PREFS_COMMENTARY_LANG, language);
            Between.StartCommentaryScene(IntermediatCutScene.Scene.CommentaryDiscussion, callback, Comment.Salutation);
        }
        // The three exits differ only in their runs (0, 23 and 87), so the score on the card is
        // all that can set them apart.
        void Exit(int runs) => Require<BatsmanExitCutScene>().StartBatsmenExitScene(Flag, Card(runs), callback);
        // The kind of milestone and the runs are passed separately, and nothing here compares
        // them. Callers keep them in step: 52 for a half century, 103 for a full one.
        void Milestone(Century century, int runs) =>
            Require<BatsmanShowOffCutScene>().StartBatsmanShowOffScene(century, Flag, Card(runs), callback);
        void Leave(ExitType exit) => Require<PlayersExitCutScene>().StartPlayersExitScene(exit, "The result of the match", callback);
        // The type comes from the scene's name, while the flag and the profile are those of the
        // match's current bowler. His own type isn't looked at.
        void Introduce(BowlingType type)
        {
            var bowling = Require<BowlingController>();
            Require<BowlerIntroCutScene>().Introduce(type, bowling.BowlingTeam.flag, bowling.GetBowler().GetProfile(), callback);
        }
    }

    /// <summary>
    /// Walks through the selectors without a player. It does nothing more once IsReady is set.
    /// </summary>
    protected override void OnFrame()
    {
        if (IsReady)
            return;
        // Repeated on each frame, so scenes stay off all the way to the bowler's selector.
        Runner.ShowsScenes = false;
        // The pattern also fails on null, so a missing selector counts as a closed one. There is
        // no return after OnOK, so the bowler can be confirmed in the same frame if his selector
        // is open by then.
        if (Require<BatsmanSelector>() is { IsOpen: true } batsmen)
            batsmen.OnOK();
        if (Require<BowlerSelector>() is not { IsOpen: true } bowlers)
            return;
        // The match waits for the end of the bowler's intro, which never comes.
        Runner.ShowsScenes = true;
        // Set before OnOK, so whatever that call runs already finds the showcase ready.
        IsReady = true;
        bowlers.OnOK();
        // Must follow OnOK, which sets off the bowler's intro. Cutting that off leaves the match
        // waiting, and the runner free for Play.
        Runner.Stop();
    }

    /// <summary>
    /// Makes up a believable scorecard for the current striker from the runs alone. Fours and sixes
    /// together come to about five eighths of the runs at most, so they can't exceed the total.
    /// </summary>
    BatsmanScore Card(int runs)
    {
        var batsman = Batting.Striker.GetProfile();
        // Whole-number division, and the 2 keeps balls above zero for the strike rate, even at 0
        // runs. For 57 runs: 38 + 2 = 40 balls, 5 fours, 2 sixes and a strike rate of 142.5.
        int balls = runs * 2 / 3 + 2;
        return new()
        {
            id = batsman.id,
            name = batsman.name,
            country = batsman.country,
            wicketBy = $"[C]&[B] {Bowler.name}",
            runs = runs,
            balls = balls,
            fours = runs / 11,
            sixes = runs / 23,
            strikeRate = 100f * runs / balls,
        };
    }
}
