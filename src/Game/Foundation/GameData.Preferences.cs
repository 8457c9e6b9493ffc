namespace Zorvanta.Game.Foundation;

/// <summary>
/// Keys of the preference store. "S_" marks the account's values, and "PREFS_" those of this device. Every reader has its own default.
/// </summary>
public static partial class GameData
{
    // The account's identity and totals, exchanged with the game server.
    public const string S_CUR_USER_LOGINTYPE = nameof(S_CUR_USER_LOGINTYPE); // "1" app account, "2" games service, "3" guest.
    public const string S_CUR_USERNAME = nameof(S_CUR_USERNAME);
    public const string GUEST_USERNAME = "GUEST$"; // The user name of every guest. No account can have it.
    public const string S_CUR_USERID = nameof(S_CUR_USERID);

    // The password has this name in the system's store of secrets. It is never in the preference store.
    public const string S_CUR_PASSWORD = nameof(S_CUR_PASSWORD);

    public const string S_PREFS_TOTAL_COINS = nameof(S_PREFS_TOTAL_COINS);
    public const string S_PREFS_TOTAL_XPS = nameof(S_PREFS_TOTAL_XPS);
    public const string S_REWARDED_ADS_WATCHED = nameof(S_REWARDED_ADS_WATCHED);
    public const string S_INTERSTITIAL_ADS_SHOWN = nameof(S_INTERSTITIAL_ADS_SHOWN);

    // Lifetime statistics.
    public const string S_MATCHES_PLAYED = nameof(S_MATCHES_PLAYED);
    public const string S_MATCHES_WON = nameof(S_MATCHES_WON);
    public const string S_MATCHES_LOST = nameof(S_MATCHES_LOST);
    public const string S_MATCHES_TIED = nameof(S_MATCHES_TIED);
    public const string S_TOURNAMENTS_WON = nameof(S_TOURNAMENTS_WON);
    public const string S_MOM_AWARDS = nameof(S_MOM_AWARDS);
    public const string S_MOS_AWARDS = nameof(S_MOS_AWARDS);
    public const string S_FIFTIES = nameof(S_FIFTIES);
    public const string S_HUNDREDS = nameof(S_HUNDREDS);
    public const string S_DOUBLE_HUNDREDS = nameof(S_DOUBLE_HUNDREDS);
    public const string S_TOTAL_RUNS = nameof(S_TOTAL_RUNS);
    public const string S_TOTAL_BALLS = nameof(S_TOTAL_BALLS);
    public const string S_FOURS = nameof(S_FOURS);
    public const string S_SIXERS = nameof(S_SIXERS);
    public const string S_BALLS_BOWLED = nameof(S_BALLS_BOWLED);
    public const string S_WICKETS_TAKEN = nameof(S_WICKETS_TAKEN);
    public const string S_MAIDEN_OVERS = nameof(S_MAIDEN_OVERS);
    public const string S_ODI_HIGH_SCORE = nameof(S_ODI_HIGH_SCORE);
    public const string S_TEST_HIGH_SCORE = nameof(S_TEST_HIGH_SCORE);

    // Unlocks and progress.

    // The unlock arrays below as one text, with ";" after each id.
    public const string S_UNLOCKED_STADIUM_IDS = nameof(S_UNLOCKED_STADIUM_IDS);
    public const string S_UNLOCKED_FORMAT_IDS = nameof(S_UNLOCKED_FORMAT_IDS);

    // Unlocked ids in slots. An empty text is a free slot.
    public const string PREFS_STADIUMS_UNLOCKSTATUS = nameof(PREFS_STADIUMS_UNLOCKSTATUS);
    public const string PREFS_TOURNAMENTS_UNLOCKSTATUS = nameof(PREFS_TOURNAMENTS_UNLOCKSTATUS);

    // 1 once the account has bought that tournament.
    public const string S_PREFS_PLC_UNLOCKED = nameof(S_PREFS_PLC_UNLOCKED);
    public const string S_PREFS_PPL_UNLOCKED = nameof(S_PREFS_PPL_UNLOCKED);
    public const string S_PREFS_BSL_UNLOCKED = nameof(S_PREFS_BSL_UNLOCKED);
    public const string S_PREFS_APL_UNLOCKED = nameof(S_PREFS_APL_UNLOCKED);
    public const string S_PREFS_CHAMPIONS_LEAGUE_UNLOCKED = nameof(S_PREFS_CHAMPIONS_LEAGUE_UNLOCKED);
    public const string S_PREFS_WORLD_CUP_50_UNLOCKED = nameof(S_PREFS_WORLD_CUP_50_UNLOCKED);
    public const string S_PREFS_WORLD_CUP_20_UNLOCKED = nameof(S_PREFS_WORLD_CUP_20_UNLOCKED);
    public const string S_CHAMPIONS_TROPHY_UNLOCKED = nameof(S_CHAMPIONS_TROPHY_UNLOCKED);
    public const string S_PREFS_ASIA_CUP_UNLOCKED = nameof(S_PREFS_ASIA_CUP_UNLOCKED);
    public const string S_PREFS_KNOCKOUT_UNLOCKED = nameof(S_PREFS_KNOCKOUT_UNLOCKED);
    public const string S_PREFS_COF_UNLOCKED = nameof(S_PREFS_COF_UNLOCKED);

    // The highest challenge that the player may start.
    public const string S_LAST_UNLOCKED_USER_CHALLENGE_ID = nameof(S_LAST_UNLOCKED_USER_CHALLENGE_ID);

    public const string PREFS_CUR_CHALLENGE_ID = nameof(PREFS_CUR_CHALLENGE_ID);
    public const string PREFS_XP_LEVEL = nameof(PREFS_XP_LEVEL);
    public const string PREFS_TOTAL_ENERGY = nameof(PREFS_TOTAL_ENERGY);
    public const string PREFS_LAST_SAVED_ENERGY_TIME = nameof(PREFS_LAST_SAVED_ENERGY_TIME); // When the last bar was spent.

    // When the shower over the saved match began. It is empty once the shower has passed.
    public const string PREFS_LAST_SAVED_RAIN_TIME = nameof(PREFS_LAST_SAVED_RAIN_TIME);

    // The duel.
    public const string MP_OPPO_NAME = nameof(MP_OPPO_NAME);
    public const string PREFS_MP_MINIMIZED_TIME = nameof(PREFS_MP_MINIMIZED_TIME); // When the window was minimised; otherwise empty.

    // The career batsman and his progress.
    public const string S_MYCAREER_NAME = nameof(S_MYCAREER_NAME);
    public const string S_MYCAREER_JNAME = nameof(S_MYCAREER_JNAME); // Name and number on his jersey.
    public const string S_MYCAREER_JNUM = nameof(S_MYCAREER_JNUM);
    public const string S_MYCAREER_ROLE = nameof(S_MYCAREER_ROLE);
    public const string S_MYCAREER_BATTINGSTYLE = nameof(S_MYCAREER_BATTINGSTYLE);
    public const string S_MYCAREER_BATTINGPOS = nameof(S_MYCAREER_BATTINGPOS);
    public const string S_MYCAREER_MATCHTYPE = nameof(S_MYCAREER_MATCHTYPE); // A key of MYCAREER_MATCHTYPES_NAMES.
    public const string S_MYCAREER_CAPTAIN = nameof(S_MYCAREER_CAPTAIN);
    public const string S_MYCAREER_RETIRED = nameof(S_MYCAREER_RETIRED);
    public const string S_MYCAREER_LASTUNLOCKED_CHAPTER_ID = nameof(S_MYCAREER_LASTUNLOCKED_CHAPTER_ID);
    public const string S_MYCAREER_LASTUNLOCKED_CHALLENGE_ID = nameof(S_MYCAREER_LASTUNLOCKED_CHALLENGE_ID);
    public const string S_MYCAREER_RUNS_SCORED = nameof(S_MYCAREER_RUNS_SCORED);
    public const string S_MYCAREER_BALLS_FACED = nameof(S_MYCAREER_BALLS_FACED);
    public const string S_MYCAREER_FOURS = nameof(S_MYCAREER_FOURS);
    public const string S_MYCAREER_SIXERS = nameof(S_MYCAREER_SIXERS);
    public const string S_MYCAREER_FIFTIES = nameof(S_MYCAREER_FIFTIES);
    public const string S_MYCAREER_HUNDREDS = nameof(S_MYCAREER_HUNDREDS);
    public const string S_MYCAREER_ODIHIGHSCORE = nameof(S_MYCAREER_ODIHIGHSCORE);
    public const string S_MYCAREER_MOMAWARDS = nameof(S_MYCAREER_MOMAWARDS);
    public const string PREFS_CUR_MYCAREER_CHAPTER_ID = nameof(PREFS_CUR_MYCAREER_CHAPTER_ID);
    public const string PREFS_CUR_MYCAREER_CHALLENGE_ID = nameof(PREFS_CUR_MYCAREER_CHALLENGE_ID);
    public const string PREFS_MYCAREER_FACEVARIATION = nameof(PREFS_MYCAREER_FACEVARIATION);
    public const string PREFS_MYCAREER_FACEID = nameof(PREFS_MYCAREER_FACEID); // The variation at his present age, as "MyFaceV1_A".
    public const string PREFS_MYCAREER_BATKIT = nameof(PREFS_MYCAREER_BATKIT);
    public const string PREFS_MYCAREER_BATTINGSTANCE = nameof(PREFS_MYCAREER_BATTINGSTANCE);

    // How many fours and sixes his stage asks for, and how many he has hit in it.
    public const string PREFS_MYCAREER_CUROBJ_FOURS = nameof(PREFS_MYCAREER_CUROBJ_FOURS);
    public const string PREFS_MYCAREER_CUROBJ_SIXERS = nameof(PREFS_MYCAREER_CUROBJ_SIXERS);
    public const string PREFS_MYCAREER_CUR_FOURS = nameof(PREFS_MYCAREER_CUR_FOURS);
    public const string PREFS_MYCAREER_CUR_SIXERS = nameof(PREFS_MYCAREER_CUR_SIXERS);

    public const string PREFS_MYCAREER_LEVELANIM = nameof(PREFS_MYCAREER_LEVELANIM); // 1 if he comes straight from a match.
    public const string PREFS_MYCAREER_STEPPED_DOWN = nameof(PREFS_MYCAREER_STEPPED_DOWN); // The stage whose captaincy he gave up.
    public const string PREFS_MYCAREER_ANNOUNCEMENT = nameof(PREFS_MYCAREER_ANNOUNCEMENT); // Why he meets the press.
    public const string PREFS_MYCAREER_UNSENT = nameof(PREFS_MYCAREER_UNSENT); // 1 while the server lacks a change.
    public const string PREFS_MYC_IS_DEBUT_MATCH = nameof(PREFS_MYC_IS_DEBUT_MATCH);
    public const string PREFS_MYC_CHARPOPUP_SHOWN = nameof(PREFS_MYC_CHARPOPUP_SHOWN); // 1 once somebody has spoken to him.
    public const string PREFS_RTM_ANN = nameof(PREFS_RTM_ANN); // 1 if he comes from the press.
    public const string PREFS_LAST_PLAYED_OPPO = nameof(PREFS_LAST_PLAYED_OPPO);

    // The set-up of the coming match. Screens write it, and the match reads it.
    public const string PREFS_MATCH_FORMAT = nameof(PREFS_MATCH_FORMAT);
    public const string PREFS_LAST_SEL_PLAYER_TEAM_TYPE = nameof(PREFS_LAST_SEL_PLAYER_TEAM_TYPE);
    public const string PREFS_LAST_SEL_OPPONENT_TEAM_TYPE = nameof(PREFS_LAST_SEL_OPPONENT_TEAM_TYPE);
    public const string PREFS_LAST_SEL_PLAYER_TEAM = nameof(PREFS_LAST_SEL_PLAYER_TEAM);
    public const string PREFS_LAST_SEL_OPPONENT_TEAM = nameof(PREFS_LAST_SEL_OPPONENT_TEAM);
    public const string PREFS_QUCIKMATCH_FEE = nameof(PREFS_QUCIKMATCH_FEE); // 1 from paying for a quick match until it begins.
    public const string PREFS_MATCH_OVERS = nameof(PREFS_MATCH_OVERS);
    public const string PREFS_MATCH_DIFFICULTY = nameof(PREFS_MATCH_DIFFICULTY);
    public const string PREFS_SERIES_TOTAL_MATCHES = nameof(PREFS_SERIES_TOTAL_MATCHES);
    public const string PREFS_SELECTED_STADIUM = nameof(PREFS_SELECTED_STADIUM);
    public const string PREFS_RENTED_STADIUM = nameof(PREFS_RENTED_STADIUM); // Paid for one match that hasn't begun yet.
    public const string PREFS_PITCH_TYPE = nameof(PREFS_PITCH_TYPE);
    public const string PREFS_PITCH_WEATHER = nameof(PREFS_PITCH_WEATHER);
    public const string PREFS_MATCH_TIME = nameof(PREFS_MATCH_TIME);
    public const string PREFS_CUR_MATCH_TIME = nameof(PREFS_CUR_MATCH_TIME); // The time in force, which may change during the match.
    public const string PREFS_MATCH_TOSS = nameof(PREFS_MATCH_TOSS);
    public const string PREFS_IS_TOURNAMENT_FINALS = nameof(PREFS_IS_TOURNAMENT_FINALS);

    // The prize of the running tournament.
    public const string PREFS_IPL_PRIZE_MONEY = "AFABPFQBVGDRBQGFJW76";
    public const string PREFS_PPL_PRIZE_MONEY = nameof(PREFS_PPL_PRIZE_MONEY);
    public const string PREFS_BSL_PRIZE_MONEY = nameof(PREFS_BSL_PRIZE_MONEY);
    public const string PREFS_APL_PRIZE_MONEY = nameof(PREFS_APL_PRIZE_MONEY);
    public const string PREFS_COF_PRIZE_MONEY = nameof(PREFS_COF_PRIZE_MONEY);
    public const string PREFS_ASIA_CUP_PRIZE_MONEY = nameof(PREFS_ASIA_CUP_PRIZE_MONEY);
    public const string PREFS_WORLD_CUP_20_PRIZE_MONEY = nameof(PREFS_WORLD_CUP_20_PRIZE_MONEY);
    public const string PREFS_WORLD_CUP_50_PRIZE_MONEY = nameof(PREFS_WORLD_CUP_50_PRIZE_MONEY);
    public const string PREFS_ODIS_PRIZE_MONEY = nameof(PREFS_ODIS_PRIZE_MONEY);

    // Settings.
    public const string PREFS_MUSIC_STATE = nameof(PREFS_MUSIC_STATE);
    public const string PREFS_SOUND_STATE = nameof(PREFS_SOUND_STATE);
    public const string PREFS_COMM_VOL = nameof(PREFS_COMM_VOL);
    public const string PREFS_COMMENTARY_LANG = nameof(PREFS_COMMENTARY_LANG);
    public const string PREFS_BATSMAN_CAM_ID = nameof(PREFS_BATSMAN_CAM_ID);
    public const string PREFS_BOWLER_CAM_ID = nameof(PREFS_BOWLER_CAM_ID);
    public const string PREFS_ACTION_REPLAY = nameof(PREFS_ACTION_REPLAY);
    public const string PREFS_ENABLE_BALLTRAIL = nameof(PREFS_ENABLE_BALLTRAIL);
    public const string PREFS_ENABLE_CHEERLEADERS = nameof(PREFS_ENABLE_CHEERLEADERS);
    public const string PREFS_HAWK_EYE = nameof(PREFS_HAWK_EYE);
    public const string PREFS_WAGON_WHEEL = nameof(PREFS_WAGON_WHEEL);
    public const string PREFS_TUTORIALS = nameof(PREFS_TUTORIALS); // The game itself switches it on for an open lesson.
    public const string PREFS_TUTORIALS_WANTED = nameof(PREFS_TUTORIALS_WANTED); // Whether the player has switched them on.
    public const string PREFS_TUTORIALS_BATTING = nameof(PREFS_TUTORIALS_BATTING); // 1 once that lesson is completed.
    public const string PREFS_TUTORIALS_BOWLING = nameof(PREFS_TUTORIALS_BOWLING);
    public const string PREFS_TUTORIALS_BALLS = nameof(PREFS_TUTORIALS_BALLS); // Balls of the batting lesson so far.

    // What happened on this device and in this run.
    public const string PREFS_FRESH_INSTALL = nameof(PREFS_FRESH_INSTALL); // 1 once the first start is over.
    public const string PREFS_GRAPHICS_LEVEL = nameof(PREFS_GRAPHICS_LEVEL);

    // 1 once the level of graphics has been chosen to suit the machine.
    public const string FIRSTTIME_GRAPHICS_SETUP = nameof(FIRSTTIME_GRAPHICS_SETUP);

    public const string PREFS_COMMENTARY_POPUP_SHOWN = nameof(PREFS_COMMENTARY_POPUP_SHOWN);
    public const string PREFS_BEACH_HOME = nameof(PREFS_BEACH_HOME); // 1 while the beach is his home.
    public const string PREFS_BEACH_FORMAT = nameof(PREFS_BEACH_FORMAT); // The format whose chosen ground is a beach, or 0.
    public const string PREFS_IS_FIRSTTIME = nameof(PREFS_IS_FIRSTTIME); // 1 once he has collected the beach's welcome bonus.
    public const string PREFS_FIRST_INIT = nameof(PREFS_FIRST_INIT); // 1 once the beach has been set up.
    public const string PREFS_KVR_GAMEPREFS = nameof(PREFS_KVR_GAMEPREFS); // The beach's preferences, as JSON.
    public const string PREFS_CLEAR_STATES = nameof(PREFS_CLEAR_STATES); // 1 once the first visit home has welcomed him.
    public const string PREFS_EULA_FIRST_TIME = nameof(PREFS_EULA_FIRST_TIME);

    // The newest version that the server knows, and what is new in it.
    public const string PREFS_SERVER_VERSION_CODE = nameof(PREFS_SERVER_VERSION_CODE);
    public const string PREFS_NEW_VERSION_DESC = nameof(PREFS_NEW_VERSION_DESC);

    public const string PREFS_UPDATE_LATER = nameof(PREFS_UPDATE_LATER);
    public const string PREFS_DRESSINGROOM_LAST_SEL_TEAM_TYPE = nameof(PREFS_DRESSINGROOM_LAST_SEL_TEAM_TYPE);
    public const string PREFS_DRESSINGROOM_LAST_SEL_TEAM = nameof(PREFS_DRESSINGROOM_LAST_SEL_TEAM);
    public const string PREFS_BATKIT_ID = nameof(PREFS_BATKIT_ID);

    // The live event's match that is being played, and the server's advertising campaigns as it sent them.
    public const string PREFS_LIVEEVENTS_CUR_EVENTID = nameof(PREFS_LIVEEVENTS_CUR_EVENTID);
    public const string PREFS_LIVEEVENTS_CUR_MATCHNUM = nameof(PREFS_LIVEEVENTS_CUR_MATCHNUM);
    public const string PREFS_LIVEEVENTS_CUR_MATCHINFOID = nameof(PREFS_LIVEEVENTS_CUR_MATCHINFOID);
    public const string PREFS_LIVEEVENTS_CUR_REWARDS = nameof(PREFS_LIVEEVENTS_CUR_REWARDS);
    public const string PREFS_LIVEEVENTS_RESULTS = nameof(PREFS_LIVEEVENTS_RESULTS); // Results that the server hasn't got yet, as JSON.
    public const string PREFS_AD_DATA = nameof(PREFS_AD_DATA);

    // Counters that last for a match.
    public const string ATTACK_BALL_COUNT = "prefs_attackBall_Count"; // Attack balls that the player's bowler has left.
    public const string QM_SIX_COUNT = "prefs_qm_six_Count"; // Sixes towards a reward, in quick matches and in all others.
    public const string TOURNAMEN_SIX_COUNT = "prefs_tournament_six_Count";
}
