using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Storage;
using static Zorvanta.Game.Foundation.Squads.XMLGamePlayers;

namespace Zorvanta.Game.Career.Matches;

/// <summary>Gives the career batsman his place in the eleven, and makes sure that the side has a captain and a keeper.</summary>
sealed class CareerSquad(XMLGamePlayers gamePlayers, PreferenceStore store)
{
    // The highest stage for each batting skill.
    static readonly (int Stage, int Skill)[] skills =
    [
        (5, GameData.MYCAREER_INIT_BATTING_SKILL),
        (10, 65),
        (15, 70),
        (22, 75),
        (30, 80),
        (40, 90),
    ];

    public bool IsCaptain { get; private set; }

    public static int BattingSkill(int stage)
    {
        foreach (var (last, skill) in skills)
            if (stage <= last)
                return skill;
        return 97;
    }

    /// <summary>Puts him at his batting position and returns his player id; null if nobody bats there.</summary>
    public int? Seat(int battingSkill, int bowlingSkill)
    {
        int position = store.Get(GameData.S_MYCAREER_BATTINGPOS, 1);
        var squad = gamePlayers.GetMyCurrentTeamPlayers();
        IsCaptain = store.Get(GameData.S_MYCAREER_CAPTAIN, 0) == 1;
        bool isKeeper = store.Get(GameData.S_MYCAREER_ROLE, GameData.MY_CAREER_ROLES[0]) == "WK-BATSMAN";
        int place = squad.FindIndex(player => player.battingOrder == position);
        if (place >= 0)
        {
            squad[place] = squad[place] with
            {
                name = store.Get(GameData.S_MYCAREER_NAME, "MY PLAYER"),
                jerseyName = store.Get(GameData.S_MYCAREER_JNAME, "WINNER"),
                jerseyNum = int.TryParse(store.Get(GameData.S_MYCAREER_JNUM, "0"), out int number) ? number : 0,
                battingStyle = store.Get(GameData.S_MYCAREER_BATTINGSTYLE, "Right"),
                faceId = store.Get(GameData.PREFS_MYCAREER_FACEID, "MyFaceV1_A"),
                isCaptain = IsCaptain,
                isWicketKeeper = isKeeper,
                battingSkill = battingSkill,
                bowlingSkill = bowlingSkill,
            };
        }
        Appoint(
            squad,
            position,
            IsCaptain,
            player => player.isCaptain,
            (player, on) => player with { isCaptain = on },
            gamePlayers.SetPlayerTeamCaptain
        );
        Appoint(
            squad,
            position,
            isKeeper,
            player => player.isWicketKeeper,
            (player, on) => player with { isWicketKeeper = on },
            gamePlayers.SetPlayerTeamWicketKeeper
        );
        gamePlayers.SetMyCurrentTeamPlayers(squad);
        return place >= 0 ? squad[place].id : null;
    }

    // The office goes to the career batsman if it is his, otherwise to the first who is marked, and otherwise to the second in the list.
    static void Appoint(
        List<Player> squad,
        int careerPosition,
        bool isHis,
        Predicate<Player> has,
        Func<Player, bool, Player> mark,
        Action<Player> announce
    )
    {
        int holder = squad.FindIndex(player => has(player) && (!isHis || player.battingOrder == careerPosition));
        if (holder < 0)
            holder = squad.FindIndex(has);
        if (holder < 0)
            squad[holder = 1] = mark(squad[1], true);
        if (isHis)
            for (int i = 0; i < squad.Count; i++)
                if (i != holder)
                    squad[i] = mark(squad[i], false);
        announce(squad[holder]);
    }
}
