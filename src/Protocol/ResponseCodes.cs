/*
 * Lists the codes by which a caller tells how a request ended. They are strings, so compare them
 * as text with the constant that belongs to the endpoint called. The numbers have gaps, such as
 * from 10014 to 10018, so a code can't be worked out from its neighbour.
 */
namespace Zorvanta.Protocol;

/// <summary>The values of an answer's response_code: four refusals, and a code of success for each endpoint.</summary>
public static class ResponseCodes
{
    /// <summary>
    /// The refusals belong to no single endpoint, so a caller has to expect them beside its own
    /// code of success.
    /// </summary>
    public const string RESPONSE_CODE_INVALID_JSON_INPUT = "10001";
    public const string RESPONSE_CODE_KEY_MISMATCH = "10002";
    public const string RESPONSE_CODE_FORM_VALIDATION_ERROR = "10003";
    public const string RESPONSE_CODE_TRY_AGAIN = "10004";

    public const string RESPONSE_CODE_SIGNUP_SUCCESSFUL = "10011";
    public const string RESPONSE_CODE_LOGIN_SUCCESSFUL = "10012";
    public const string RESPONSE_CODE_USER_SETTINGS_SUCCESSFUL = "10013";
    public const string RESPONSE_CODE_USER_AUTHENTICATION_SUCCESSFUL = "10014";
    public const string RESPONSE_CODE_LEADERBOARD_FETCH_SUCCESSFUL = "10018";
    public const string RESPONSE_CODE_EVENTS_FETCH_SUCCESSFUL = "10019";
    /// <summary>
    /// The spelling MACTHES is only in the C# name; the value is "10020".
    /// </summary>
    public const string RESPONSE_CODE_EVENTS_MACTHES_SUCCESSFUL = "10020";
    public const string RESPONSE_CODE_EVENTS_MACTH_RESULT_SUCCESSFUL = "10021";
    /// <summary>
    /// A social id check has two regular outcomes: this one and 10023, so a test for the latter
    /// alone would take a new user for a failure.
    /// </summary>
    public const string RESPONSE_CODE_SOCIAL_ID_NEW_USER = "10022";
    public const string RESPONSE_CODE_SOCIAL_ID_SUCCESSFUL = "10023";
    /// <summary>
    /// The career codes don't follow the order of use: updating is 10024, creating 10028 and
    /// getting 10029.
    /// </summary>
    public const string RESPONSE_CODE_MYCAREER_UPDATE_SUCCESSFUL = "10024";
    public const string RESPONSE_CODE_MYCAREER_ADD_FRIEND_SUCCESSFUL = "10025";
    public const string RESPONSE_CODE_MYCAREER_DELETE_FRIEND_SUCCESSFUL = "10026";
    public const string RESPONSE_CODE_MYCAREER_GET_FRIEND_SUCCESSFUL = "10027";
    public const string RESPONSE_CODE_MYCAREER_CREATE_SUCCESSFUL = "10028";
    public const string RESPONSE_CODE_MYCAREER_GET_SUCCESSFUL = "10029";
    public const string RESPONSE_CODE_FETCH_AD_CAMPAIGNS_SUCCESSFUL = "10050";
    public const string RESPONSE_CODE_AD_CAMPAIGN_TRACKING_SUCCESSFUL = "10051";
}
