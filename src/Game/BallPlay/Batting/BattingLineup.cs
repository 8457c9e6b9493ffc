/*
 * Holds the state of the batting pair that the rest of the batting code reads. Batsman1 and
 * Batsman2 are two fixed bodies; the cricketers they stand for and the roles of Striker and
 * NonStriker move between them. ChooseTeam has to come before FetchPlayers, which sets the
 * BattingTeam that SelectBatsman, GetBattingOrder and UpdateProfile read. SelectBatsman hands over
 * two callbacks, and these dress the bodies and then tell the referee and the computer's plan who
 * is in.
 */
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.BallPlay.Stumps;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>
/// Who bats: the team, the two at the crease, which of them faces the ball, and whether the player or the computer plays them.
/// </summary>
public sealed class BattingLineup
{
    readonly SceneDirector scene;
    readonly IReferee referee;
    readonly IScorecard score;
    /// <summary>
    /// Null where the batting side has no computer controller; the calls to it are then skipped.
    /// </summary>
    readonly IAIBattingController? plan;

    Team playerTeam;

    public BattingLineup(SceneObject side)
    {
        scene = side.Host.Scenes;
        referee = scene.Require<IReferee>();
        score = scene.Require<IScorecard>();
        plan = side.Get<IAIBattingController>();
        // The order of the children decides who is Batsman1. Each child must carry a Batsman, and
        // there must be at least two, or the properties that index this array throw.
        Both = [.. side.Children.Select(static child => child.Require<Batsman>())];
        (Striker, NonStriker) = (Batsman1, Batsman2);
    }

    public XMLGamePlayers.Team BattingTeam { get; private set; }

    public Batsman[] Both { get; }
    public Batsman Batsman1 => Both[0];
    public Batsman Batsman2 => Both[1];

    public Batsman Striker { get; private set; }
    public Batsman NonStriker { get; private set; }

    public ControlType ControlType { get; private set; }
    public BattingController.Mode Mode { get; private set; } = BattingController.Mode.Partnership;

    public int PlayerControlledBatsmanId { get; private set; } = -1;

    /// <summary>
    /// Compares with Batsman1 only, so anything else passed in, even a batsman who isn't of this
    /// pair, gives Batsman1.
    /// </summary>
    public Batsman PartnerOf(Batsman batsman) => batsman == Batsman1 ? Batsman2 : Batsman1;

    /// <summary>
    /// Counts from 1: the third player of the list gives 3. An id that isn't in the team gives the
    /// number of players, so among eleven it gets 11, the same as the last man.
    /// </summary>
    public int GetBattingOrder(int batsmanId)
    {
        int place = BattingTeam.players.FindIndex(player => player.id == batsmanId);
        return place < 0 ? BattingTeam.players.Count : place + 1;
    }

    // An innings begins.

    internal void ChooseTeam(Team team)
    {
        playerTeam = team;
        plan?.ChooseTeam(team);
    }

    /// <summary>
    /// The player's own choice decides who bats: if he bowls, it is his opponents, otherwise his
    /// own team.
    /// </summary>
    internal void FetchPlayers(XMLGamePlayers players) =>
        BattingTeam = playerTeam == Team.Bowling ? players.GetMyOpponentTeam() : players.GetMyCurrentTeam();

    internal void StartInnings()
    {
        Batsman1.StandAt(StumpLocation.Upper);
        Batsman2.StandAt(StumpLocation.Lower);

        // a special bat is kept only for one innings
        foreach (var batsman in Both)
            batsman.Kit.SetPlainBat();
        plan?.StartInnings();
    }

    // Who plays them.

    /// <summary>The computer's batsmen run faster. Their speeds are in units a second.</summary>
    internal void SetControlType(ControlType controlType)
    {
        ControlType = controlType;
        bool isComputer = controlType != ControlType.Manual;
        foreach (var batsman in Both)
            batsman.AI?.IsAutoPlay = isComputer;
        // The loop has just given both batsmen the same setting. Under manual control that also
        // switches off the computer's partner, so he is switched on again here.
        if (Mode == BattingController.Mode.AIPartner)
            ConfigureAIPartner(PlayerControlledBatsmanId);
        Batsman1.Runner.SetRunningAndDiveSpeed(run: isComputer ? 55 : 48, dive: isComputer ? 60 : 55);
        Batsman2.Runner.SetRunningAndDiveSpeed(run: isComputer ? 55 : 50, dive: isComputer ? 60 : 55);
    }

    internal void SetMode(BattingController.Mode mode)
    {
        Mode = mode;
        if (mode == BattingController.Mode.AIPartner)
            plan?.UpdatePredictionResults();
    }

    /// <summary>
    /// Only ever switches the partner on; the player's own batsman keeps the setting he has. The id
    /// is stored even if neither batsman bears it now, and then nobody is switched.
    /// </summary>
    internal void ConfigureAIPartner(int playerControlledBatsmanId)
    {
        PlayerControlledBatsmanId = playerControlledBatsmanId;
        if (Array.Find(Both, batsman => batsman.Id == playerControlledBatsmanId) is { } own)
            PartnerOf(own).AI?.IsAutoPlay = true;
    }

    // Who comes in.

    internal void SelectBatsman(bool enableSelection, bool enableManualSelection) =>
        scene
            .Require<ICricketerSelection>()
            .SelectBatsmen(BattingTeam.id, enableSelection, enableManualSelection, BatsmenSelected, NewBatsmanSelected);

    internal void AssignFaceToOpeningBatsmen(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker)
    {
        // a batsman who is in already keeps his gear, whichever of the two bodies now stands for him
        var (first, second) = (Batsman1, Batsman2);
        // Collected before either body gets its new profile, because the two may swap men. If the
        // bodies stand for 7 and 12 and the call brings 12 for the first, he finds the gear of 12
        // here, while a newcomer finds none. Bodies with id 0 are left out: two of them would be a
        // duplicate key, on which ToDictionary throws.
        var gear = Both.Where(static batsman => batsman.Id != 0).ToDictionary(static batsman => batsman.Id, static batsman => batsman.Gear);
        bool isFirstAway = first.IsNonStriker;
        PutOn(first, isFirstAway ? nonStriker : striker);
        PutOn(second, isFirstAway ? striker : nonStriker);

        void PutOn(Batsman batsman, XMLGamePlayers.Player player) => batsman.SetProfile(player, gear.GetValueOrDefault(player.id));
    }

    /// <summary>
    /// Takes both men from the scorecard, then sets the roles by which body is the non-striker.
    /// Unlike TakeGuard, it doesn't report the roles to the referee.
    /// </summary>
    internal void UpdateBatsmenScore()
    {
        AssignFaceToOpeningBatsmen(score.Striker, score.NonStriker);
        (Striker, NonStriker) = Batsman1.IsNonStriker ? (Batsman2, Batsman1) : (Batsman1, Batsman2);
        plan?.BatsmenSelected();
    }

    internal void TakeGuard(Batsman batsman)
    {
        if (batsman.IsStriker)
        {
            Striker = batsman;
            referee.SetStriker(batsman.Id);
        }
        else
        {
            NonStriker = batsman;
            referee.SetNonStriker(batsman.Id);
        }
    }

    internal void UpdateProfile(XMLGamePlayers.Player profile) => score.UpdateProfile(BattingTeam.id, profile);

    /// <summary>
    /// The faces come first, since ConfigureAIPartner finds the player's batsman by his id. A
    /// career id of 0 leaves the mode as it is; any other makes the partner the computer's.
    /// </summary>
    void BatsmenSelected(XMLGamePlayers.Player striker, XMLGamePlayers.Player nonStriker)
    {
        AssignFaceToOpeningBatsmen(striker, nonStriker);
        plan?.BatsmenSelected();
        referee.BatsmenSelected(striker, nonStriker, ControlType);
        if (referee.GetCareerBatsmanId() == 0)
            return;
        SetMode(BattingController.Mode.AIPartner);
        ConfigureAIPartner(referee.GetCareerBatsmanId());
    }

    /// <summary>
    /// The newcomer takes over the body of the first batsman whom the scorecard has as out; if
    /// neither is out, the choice is ignored. He gets his profile without the gear of the man
    /// before him.
    /// </summary>
    void NewBatsmanSelected(XMLGamePlayers.Player player)
    {
        if (Array.Find(Both, batsman => score.IsBatsmanOut(batsman.Id)) is not { } gone)
            return;
        var stays = PartnerOf(gone);
        gone.SetProfile(player);
        referee.NewBatsmanSelected(player, stays.GetProfile(), ControlType);
        plan?.NewBatsmanSelected(gone);
    }
}
