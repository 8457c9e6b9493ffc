using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Career.Story;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Career;

/// <summary>
/// One visit to the career page. It moves the batsman up the ladder and arranges his next match; the page saves and shows the record.
/// </summary>
sealed class CareerVisit
{
    readonly PreferenceStore store;
    readonly MatchPlanner planner;

    /// <param name="isMatchSaved">Whether a match of his is unfinished. Its set-up is then in the preferences.</param>
    public CareerVisit(MyCareerState career, PreferenceStore store, bool isMatchSaved)
    {
        Career = career;
        this.store = store;
        IsMatchSaved = isMatchSaved;
        ReadAnnouncements();
        Progress = StageProgress.UpdateStageDetails(career, isMatchSaved, career.stepped_down_at_stage);
        planner = new(career, Progress, store.Get(GameData.PREFS_LAST_PLAYED_OPPO, ""));
        store.Set(GameData.S_MYCAREER_CAPTAIN, career.is_captain ? 1 : 0);
        if (!Ageing.IsOldEnoughToRetire(Stage))
        {
            career.has_announced_retirement = false;
            store.Set(GameData.S_MYCAREER_RETIRED, 0);
        }
        SetObjectives();
        ConfigureNextMatch();
    }

    public MyCareerState Career { get; }
    public StageProgress Progress { get; }
    public CareerStage Stage => Progress.Stage;
    public bool IsMatchSaved { get; }

    public NextMatch? Match { get; private set; }

    /// <summary>The sides from which he can choose while he has none.</summary>
    public SideOffer? Offer { get; private set; }

    public string TeamType => Match?.TeamType ?? planner.TeamType;

    public string FaceId => FaceIdOf(Career.face_id, Stage.Look);

    public Retirement Retirement => Ageing.CheckRetirementEligibility(Career, TeamType, store.Get(GameData.S_MYCAREER_RETIRED, 0) == 1);

    public bool CanChangeOpponent => !IsMatchSaved && Match is { Fixtures: null } match && TeamTypes.Teams(match.TeamType).Length > 3;

    public static string FaceIdOf(string variation, string look) => $"MyFace{variation}_{look}";

    public void OnTeamSelected(string teamId)
    {
        Offer?.Accept(Career, teamId);
        ConfigureNextMatch();
    }

    public void SetRandomOpponent()
    {
        if (CanChangeOpponent)
            Match = planner.WithOtherOpponent(Match!);
    }

    /// <summary>
    /// Chooses who speaks to him, if anybody. He hears one remark between two matches, but news that he has just given always gets an
    /// answer.
    /// </summary>
    public Remark? ChooseRemark(Headline? headline, bool isNewsOpen)
    {
        bool isFromPress = store.Get(GameData.PREFS_RTM_ANN, 0) == 1;
        store.Set(GameData.PREFS_RTM_ANN, 0);
        if (isFromPress && Retirement == Retirement.Announced)
            return new(Speaker.COACH, Remark.RETIRE_ANNOUNCED);
        if (store.Get(GameData.PREFS_MYC_CHARPOPUP_SHOWN, 0) == 1)
            return null;
        return new RemarkChooser(Career, Progress).ConfigurePopupMsg(headline, isNewsOpen);
    }

    public void WriteLooks()
    {
        store.Set(GameData.PREFS_MYCAREER_FACEVARIATION, Career.face_id);
        store.Set(GameData.PREFS_MYCAREER_FACEID, FaceId);
        store.Set(GameData.PREFS_MYCAREER_BATTINGSTANCE, Career.stance_id);
        store.Set(GameData.PREFS_MYCAREER_BATKIT, Career.bat_id);
    }

    public void WriteSetUp(NextMatch match)
    {
        match.WriteTo(store);
        store.Set(GameData.PREFS_MYC_IS_DEBUT_MATCH, planner.IsDebutMatch ? 1 : 0);
        store.Set(GameData.S_MYCAREER_NAME, PlayerName.Parse(Career.name).Display);
        store.Set(GameData.S_MYCAREER_JNAME, Career.jname);
        store.Set(GameData.S_MYCAREER_JNUM, Career.jnumber);
        store.Set(GameData.S_MYCAREER_ROLE, Career.role);
        store.Set(GameData.S_MYCAREER_BATTINGSTYLE, Career.batting_style);
        if (!IsMatchSaved)
            store.Set(GameData.S_MYCAREER_BATTINGPOS, Career.batting_order);
    }

    /// <param name="code"><see cref="GameData.MYCAREER_GAVEUP_CAPTAIN"/> or <see cref="GameData.MYCAREER_RETIRED"/>.</param>
    public void Announce(int code, NextMatch match)
    {
        MatchSetup.Choose(store, playerTeamType: match.TeamType, playerTeamId: match.MyTeamId);
        store.Set(GameData.PREFS_MYCAREER_ANNOUNCEMENT, code);
        if (code == GameData.MYCAREER_RETIRED)
        {
            Career.has_announced_retirement = true;
            store.Set(GameData.S_MYCAREER_RETIRED, 1);
        }
        else
        {
            Career.stepped_down_at_stage = Stage.Number;
            store.Set(GameData.PREFS_MYCAREER_STEPPED_DOWN, Stage.Number);
        }
    }

    /// <summary>A log-out clears the preferences, and an older record lacks these fields, so either of them counts.</summary>
    void ReadAnnouncements()
    {
        Career.has_announced_retirement |= store.Get(GameData.S_MYCAREER_RETIRED, 0) == 1;
        Career.stepped_down_at_stage = Math.Max(Career.stepped_down_at_stage, store.Get(GameData.PREFS_MYCAREER_STEPPED_DOWN, 0));
        store.Set(GameData.S_MYCAREER_RETIRED, Career.has_announced_retirement ? 1 : 0);
        store.Set(GameData.PREFS_MYCAREER_STEPPED_DOWN, Career.stepped_down_at_stage);
    }

    void ConfigureNextMatch()
    {
        if (IsMatchSaved)
        {
            bool isInTournament = Stage.IsTournamentStage && !Progress.IsTournamentComplete;
            var saved = NextMatch.ReadFrom(store);
            Match = isInTournament
                ? saved with
                {
                    Fixtures = FixtureList.Parse(Career.curStageFixture).WithNext(new(saved.OppTeamId)),
                }
                : saved;
        }
        else if (planner.FindSide() is { } side)
        {
            Match = planner.ConfigureNextMatchForMyTeam(side);
            Offer = null;
        }
        else
            Offer = SideOffer.For(planner.TeamType);
    }

    // The match counts his boundaries against these.
    void SetObjectives()
    {
        store.Set(GameData.PREFS_MYCAREER_CUROBJ_FOURS, Stage.Objectives.Fours);
        store.Set(GameData.PREFS_MYCAREER_CUROBJ_SIXERS, Stage.Objectives.Sixes);
        store.Set(GameData.PREFS_MYCAREER_CUR_FOURS, Progress.Done.Fours);
        store.Set(GameData.PREFS_MYCAREER_CUR_SIXERS, Progress.Done.Sixes);
    }
}
