using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Foundation;

namespace Zorvanta.Game.Career.Editor;

/// <summary>The batsman as he stands in the editor. Nothing of it counts before it is saved.</summary>
sealed class PlayerDraft
{
    // The fields to type in.
    public const string FirstNameField = "FIRST NAME";
    public const string LastNameField = "LAST NAME";
    public const string JerseyNameField = "JERSEY NAME";
    public const string JerseyNumberField = "JERSEY NUMBER";

    public const string FirstFace = "V1";
    public const string FirstStance = "stance_common";
    public const int FirstBat = 101;

    public string FirstName
    {
        get;
        set => field = Letters(value);
    } = "";

    public string LastName
    {
        get;
        set => field = Letters(value);
    } = "";

    public string JerseyName
    {
        get;
        set => field = Letters(value);
    } = "";

    public string JerseyNumber
    {
        get;
        set => field = string.Concat(value.Where(char.IsAsciiDigit));
    } = "";

    // Indexes in the lists of choices.
    public int Country { get; set; }
    public int Role { get; set; }
    public int BattingPos { get; set; }
    public int BattingStyle { get; set; }
    public int BattingBehaviour { get; set; }

    public string Face { get; set; } = FirstFace;
    public string Stance { get; set; } = FirstStance;
    public int Bat { get; set; } = FirstBat;

    public string Nationality => GameData.MYCAREER_COUNTRY_NAMES[GameData.MYCAREER_COUNTRIES[Country]];

    /// <summary>Whether the last name is long enough.</summary>
    public bool HasLastName => LastName.Trim().Length > 4;

    public bool IsLeftHanded => GameData.MY_CAREER_BATTINGSTYLES[BattingStyle] == "LEFT";

    /// <summary>A value that its list doesn't hold becomes the first of the list.</summary>
    public static PlayerDraft FillPlayerDetails(MyCareerState career)
    {
        var name = PlayerName.Parse(career.name);
        string[] nationalities = [.. GameData.MYCAREER_COUNTRIES.Select(static country => GameData.MYCAREER_COUNTRY_NAMES[country])];
        return new()
        {
            FirstName = name.First,
            LastName = name.Last,
            JerseyName = career.jname,
            JerseyNumber = career.jnumber,
            Country = Math.Max(nationalities.IndexOf(career.nationality), 0),
            Role = Math.Max(GameData.MY_CAREER_ROLES.IndexOf(career.role), 0),
            BattingPos = Math.Max(GameData.MY_CAREER_BATTINGPOS.IndexOf(career.batting_order), 0),
            BattingStyle = career.batting_style.Equals("right", StringComparison.OrdinalIgnoreCase) ? 0 : 1,
            BattingBehaviour = Math.Max(GameData.MY_CAREER_BATTINGBEHAVIOURS.IndexOf(career.batting_type), 0),
            Face = career.face_id is "" ? FirstFace : career.face_id,
            Stance = career.stance_id is "" ? FirstStance : career.stance_id,
            Bat = Math.Max(career.bat_id, FirstBat),
        };
    }

    /// <summary>The first field with a fault, and what it is; null when there is none.</summary>
    public (string Field, string Fault)? ValidateDetailsPage1() =>
        FirstName.Trim().Length < 2 ? (FirstNameField, "Player First Name should be greater than 1 Character!")
        : !HasLastName ? (LastNameField, "Player Last Name should be greater than 4 Characters!")
        : JerseyName.Trim() == "" ? (JerseyNameField, "Please enter Jersey Name!")
        : JerseyNumber == "" ? (JerseyNumberField, "Please enter Jersey Number!")
        : null;

    /// <summary>Changes who he is and how he looks. His country and his deeds stay.</summary>
    public MyCareerState ApplyTo(MyCareerState career)
    {
        career.name = PlayerName.Of(FirstName.Trim(), LastName.Trim()).ToString();
        career.jname = JerseyName.Trim().ToUpperInvariant();
        career.jnumber = JerseyNumber;
        career.role = GameData.MY_CAREER_ROLES[Role];
        career.is_wicket_keeper = career.role == "WK-BATSMAN";
        career.batting_order = GameData.MY_CAREER_BATTINGPOS[BattingPos];
        career.batting_style = GameData.MY_CAREER_BATTINGSTYLES[BattingStyle];
        career.batting_type = GameData.MY_CAREER_BATTINGBEHAVIOURS[BattingBehaviour];
        career.face_id = Face;
        career.stance_id = Stance;
        career.bat_id = Bat;
        return career;
    }

    /// <summary>The record of this batsman before his first match.</summary>
    public MyCareerState NewCareer(string careerId = "") =>
        ApplyTo(
            new()
            {
                career_id = careerId,
                stage = 1,
                gender = GameData.MY_CAREER_GENDER[0],
                nationality = Nationality,
                bowling_style = GameData.MY_CAREER_BOWLINGSTYLES[0],
                bowling_type = GameData.MY_CAREER_BOWLINGTYPES[0],
                batting_skill = GameData.MYCAREER_INIT_BATTING_SKILL,
                bowling_skill = GameData.MYCAREER_INIT_BATSMAN_BOWLING_SKILL,
                tournament_cups_won = CupsWon.None,
            }
        );

    // The server's record is packed with ";" and ":", and travels as ASCII.
    static string Letters(string typed) => string.Concat(typed.Where(static c => char.IsAsciiLetterOrDigit(c) || " .'-".Contains(c)));
}
