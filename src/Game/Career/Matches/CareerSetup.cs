/*
 * Carries the batsman's choices, role flags and boundary goals through the preference store, from
 * the page that sets them to the match that reads them. WriteTo stores each property under its own
 * key and Read builds a new record from the same keys. A property added here needs a line in both,
 * or its value is lost on the way. The record can't be changed after it is made, so a later change
 * in the store shows only in a new Read.
 */
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Career.Matches;

/// <summary>
/// What the career page tells the match and the press meet about the batsman. Teams, ground and overs are in <see cref="MatchSetup"/>.
/// </summary>
sealed record CareerSetup
{
    /// <summary>
    /// The values given here are also what Read falls back on when the store has no entry.
    /// </summary>
    public string Name { get; init; } = "MY PLAYER";
    public string JerseyName { get; init; } = "WINNER";
    public string JerseyNumber { get; init; } = "0";

    /// <summary>One of <see cref="GameData.MY_CAREER_ROLES"/>.</summary>
    public string Role { get; init; } = GameData.MY_CAREER_ROLES[0];

    /// <summary>
    /// Derived from the role and so not stored. The comparison is exact, including upper case and
    /// the hyphen.
    /// </summary>
    public bool IsKeeper => Role == "WK-BATSMAN";

    public string BattingStyle { get; init; } = "Right";

    /// <summary>Counted from 1.</summary>
    public int BattingPosition { get; init; } = 1;

    public bool IsCaptain { get; init; }

    /// <summary>Whether he gets his cap before the match.</summary>
    public bool IsDebut { get; init; }

    /// <summary>Whether he has told the press that his next match is his last.</summary>
    public bool IsRetiring { get; init; }

    public string FaceVariation { get; init; } = "V1";
    public string FaceId { get; init; } = "MyFaceV1_A";
    public string StanceId { get; init; } = "";
    /// <summary>
    /// Without a stored bat this is 0, the default of an int.
    /// </summary>
    public int BatId { get; init; }

    /// <summary>How many fours his stage asks for, and how many he had hit for it before the match.</summary>
    public (int Goal, int Done) Fours { get; init; }

    /// <summary>
    /// Works like Fours. Each pair is stored as two numbers under separate keys, and a missing one
    /// is read as 0, so a goal of 8 with no count becomes (8, 0).
    /// </summary>
    public (int Goal, int Done) Sixes { get; init; }

    public static CareerSetup Read(PreferenceStore store)
    {
        // An untouched record supplies the fallbacks, so that each default is written only once,
        // at its property. Without a stored name, for example, Name becomes "MY PLAYER".
        var unknown = new CareerSetup();
        return new()
        {
            Name = store.Get(GameData.S_MYCAREER_NAME, unknown.Name),
            JerseyName = store.Get(GameData.S_MYCAREER_JNAME, unknown.JerseyName),
            JerseyNumber = store.Get(GameData.S_MYCAREER_JNUM, unknown.JerseyNumber),
            Role = store.Get(GameData.S_MYCAREER_ROLE, unknown.Role),
            BattingStyle = store.Get(GameData.S_MYCAREER_BATTINGSTYLE, unknown.BattingStyle),
            BattingPosition = store.Get(GameData.S_MYCAREER_BATTINGPOS, unknown.BattingPosition),
            IsCaptain = store.IsOn(GameData.S_MYCAREER_CAPTAIN),
            IsDebut = store.IsOn(GameData.PREFS_MYC_IS_DEBUT_MATCH),
            IsRetiring = store.IsOn(GameData.S_MYCAREER_RETIRED),
            FaceVariation = store.Get(GameData.PREFS_MYCAREER_FACEVARIATION, unknown.FaceVariation),
            FaceId = store.Get(GameData.PREFS_MYCAREER_FACEID, unknown.FaceId),
            StanceId = store.Get(GameData.PREFS_MYCAREER_BATTINGSTANCE, unknown.StanceId),
            BatId = store.Get(GameData.PREFS_MYCAREER_BATKIT, unknown.BatId),
            Fours = (store.Get(GameData.PREFS_MYCAREER_CUROBJ_FOURS, 0), store.Get(GameData.PREFS_MYCAREER_CUR_FOURS, 0)),
            Sixes = (store.Get(GameData.PREFS_MYCAREER_CUROBJ_SIXERS, 0), store.Get(GameData.PREFS_MYCAREER_CUR_SIXERS, 0)),
        };
    }

    /// <summary>
    /// Writes all the stored properties, including those still at their defaults, so nothing from
    /// an earlier match is left under these keys. Flags go through Switch and are read with IsOn;
    /// texts and numbers go through Set and Get. The two methods have to agree on key and kind.
    /// </summary>
    public void WriteTo(PreferenceStore store)
    {
        store.Set(GameData.S_MYCAREER_NAME, Name);
        store.Set(GameData.S_MYCAREER_JNAME, JerseyName);
        store.Set(GameData.S_MYCAREER_JNUM, JerseyNumber);
        store.Set(GameData.S_MYCAREER_ROLE, Role);
        store.Set(GameData.S_MYCAREER_BATTINGSTYLE, BattingStyle);
        store.Set(GameData.S_MYCAREER_BATTINGPOS, BattingPosition);
        store.Switch(GameData.S_MYCAREER_CAPTAIN, IsCaptain);
        store.Switch(GameData.PREFS_MYC_IS_DEBUT_MATCH, IsDebut);
        store.Switch(GameData.S_MYCAREER_RETIRED, IsRetiring);
        store.Set(GameData.PREFS_MYCAREER_FACEVARIATION, FaceVariation);
        store.Set(GameData.PREFS_MYCAREER_FACEID, FaceId);
        store.Set(GameData.PREFS_MYCAREER_BATTINGSTANCE, StanceId);
        store.Set(GameData.PREFS_MYCAREER_BATKIT, BatId);
        store.Set(GameData.PREFS_MYCAREER_CUROBJ_FOURS, Fours.Goal);
        store.Set(GameData.PREFS_MYCAREER_CUR_FOURS, Fours.Done);
        store.Set(GameData.PREFS_MYCAREER_CUROBJ_SIXERS, Sixes.Goal);
        store.Set(GameData.PREFS_MYCAREER_CUR_SIXERS, Sixes.Done);
    }
}
