using Zorvanta.Game.Career.Matches;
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
        if (!Ageing.IsOldEnoughToRetire(Stage))
            career.has_announced_retirement = false;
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

    public string FaceId => FaceIdOf(Career.face_id, Stage.FaceAge);

    public Retirement Retirement => Ageing.CheckRetirementEligibility(Career, TeamType, Career.has_announced_retirement);

    public bool CanChangeOpponent => !IsMatchSaved && Match is { Fixtures: null } match && TeamTypes.Teams(match.TeamType).Length > 3;

    public static string FaceIdOf(string variation, string age) => $"MyFace{variation}_{age}";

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
        bool isFromPress = store.IsOn(GameData.PREFS_RTM_ANN);
        store.Switch(GameData.PREFS_RTM_ANN, false);
        if (isFromPress && Retirement == Retirement.Announced)
            return new(Speaker.COACH, Remark.RETIRE_ANNOUNCED);
        if (store.IsOn(GameData.PREFS_MYC_CHARPOPUP_SHOWN))
            return null;
        return new RemarkChooser(Career, Progress).ConfigurePopupMsg(headline, isNewsOpen);
    }

    /// <summary>Tells the match and the press meet what they need to know about the batsman.</summary>
    public void WriteSetUp()
    {
        var goals = Stage.Objectives;
        var done = Progress.Done;
        new CareerSetup
        {
            Name = PlayerName.Parse(Career.name).Display,
            JerseyName = Career.jname,
            JerseyNumber = Career.jnumber,
            Role = Career.role,
            BattingStyle = Career.batting_style,
            BattingPosition = IsMatchSaved ? CareerSetup.Read(store).BattingPosition : Career.batting_order,
            IsCaptain = Career.is_captain,
            IsDebut = planner.IsDebutMatch,
            IsRetiring = Career.has_announced_retirement,
            FaceVariation = Career.face_id,
            FaceId = FaceId,
            StanceId = Career.stance_id,
            BatId = Career.bat_id,
            Fours = (goals.Fours, done.Fours),
            Sixes = (goals.Sixes, done.Sixes),
        }.WriteTo(store);
    }

    /// <param name="code"><see cref="GameData.MYCAREER_GAVEUP_CAPTAIN"/> or <see cref="GameData.MYCAREER_RETIRED"/>.</param>
    public void Announce(int code, NextMatch match)
    {
        MatchSetup.Choose(store, playerTeamType: match.TeamType, playerTeamId: match.MyTeamId);
        store.Set(GameData.PREFS_MYCAREER_ANNOUNCEMENT, code);
        if (code == GameData.MYCAREER_RETIRED)
        {
            Career.has_announced_retirement = true;
            WriteSetUp();
        }
        else
        {
            Career.stepped_down_at_stage = Stage.Number;
            store.Set(GameData.PREFS_MYCAREER_STEPPED_DOWN, Stage.Number);
        }
    }

    // What he has told the press is in the record and in the preferences. A log-out clears these, and an older record lacks the fields, so
    // either of them counts.
    void ReadAnnouncements()
    {
        Career.has_announced_retirement |= CareerSetup.Read(store).IsRetiring;
        Career.stepped_down_at_stage = Math.Max(Career.stepped_down_at_stage, store.Get(GameData.PREFS_MYCAREER_STEPPED_DOWN, 0));
        store.Set(GameData.PREFS_MYCAREER_STEPPED_DOWN, Career.stepped_down_at_stage);
    }

    void ConfigureNextMatch()
    {
        if (IsMatchSaved)
        {
            Match = NextMatch.ReadFrom(store);
            if (Stage.IsTournamentStage && !Progress.IsTournamentComplete)
                Match = Match with { Fixtures = FixtureList.Parse(Career.curStageFixture).WithNext(new(Match.OppTeamId)) };
        }
        else if (planner.FindSide() is { } side)
        {
            Match = planner.ConfigureNextMatchForMyTeam(side);
            Offer = null;
        }
        else
            Offer = SideOffer.For(planner.TeamType);
    }
}
