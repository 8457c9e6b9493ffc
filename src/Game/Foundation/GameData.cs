using Zorvanta.Game.Foundation.Files;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Foundation;

/// <summary>The game's vocabulary: every constant, code, name and table that more than one part of the game reads.</summary>
public static partial class GameData
{
    /// <summary>How fast game time runs during play.</summary>
    public const float DEFAULT_TIME_SCALE = 1.15f;

    public const int TARGET_FPS = 60;

    /// <summary>Stamped into saved matches and tournaments. A record with another stamp isn't offered again.</summary>
    public const string SAVED_XML_TAG = "v125";

    /// <summary>The eight characters from which the ciphers of all stored files are made.</summary>
    public static string ENCRYPT_KEY => CipherKey.Own;

    public static string URL_PLAYSTORE => Host.Current.Settings.Text("playStoreAddress");
    public static string URL_APPSTORE => Host.Current.Settings.Text("appStoreAddress");
    public static string SUPPORT_EMAIL_ID => Host.Current.Settings.Text("supportAddress");

    public const int LEVEL_UP_POINTS = 350;

    public const int COF_UNLOCK_LEVEL = 6;
    public const int WORLD_CUP_20_UNLOCK_LEVEL = 12;

    public const int TOTAL_ENERGY_BARS = 5;

    /// <summary>Seconds on the wall clock from the last spent bar to full energy.</summary>
    public const int ENERGY_REFILL_WAIT_SECS = 1800;

    /// <summary>Seconds on the wall clock that a shower lasts.</summary>
    public const int RAIN_WAIT_SECS = 600;

    public const int FREE_TOKENS = 20;

    // What a duel costs and wins in tokens: with an "ODI" team, a club team, and a "DXI" team.
    public const int MP_NORMAL_TOKENFEE = 1;
    public const int MP_SPL_TOKENFEE = 2;
    public const int MP_EXTRA_TOKENFEE = 3;

    /// <summary>Some screens show no adverts until a newcomer has played this many matches.</summary>
    public const int ADS_TOLERANCE_MATCHCOUNT = 2;

    // Coins.
    public const int MATCH_WINNING_REWARD_PER_BALL = 10;
    public const int MATCH_REWARD_FOR_FOUR = 2;
    public const int MATCH_REWARD_FOR_SIXER = 3;
    public const int CHALLENGE_COINS_REWARD = 10;
    public const int WATCH_VIDEO_REWARD_COINS = 500;
    public const int STADIUM_COINS_COST = 50000;

    // Adverts whose reward the screen that showed them gives, and not the table of AdvertReward.
    public const string WATCH_VIDEO_5OVERS = "rewarded_ad_watch_video_for_5overs";
    public const string WATCH_VIDEO_10OVERS = "rewarded_ad_watch_video_for_10overs";
    public const string WATCH_VIDEO_SIX_COUNT = "rewarded_ad_watch_video_for_six_count";

    public static readonly Rgba COLOR_GREEN = new(23, 145, 18);
    public static readonly Rgba COLOR_RED = new(198, 50, 27);
    public static readonly Rgba COLOR_ORANGE = new(255, 153, 51);
}
