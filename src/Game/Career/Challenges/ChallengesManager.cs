/*
 * Reads a list of challenges from an encrypted document, shows it with the states that follow from
 * the player's progress, and starts the one he picks. OnCreate fills the dictionary, from which
 * OnStart builds the rows for the base class. A choice comes back through CellViewSelected, which
 * stores the id, hands the record to the ChallengeLoader and asks it to start.
 */
using System.Xml;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Platform;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>The challenges screen: a numbered list that every player works through from the top.</summary>
sealed class ChallengesManager : ChallengesScrollController
{
    /// <summary>
    /// The names in lower case are the names of the documents, so USER_CHALLENGES reads
    /// "user_challenges". Renaming a member changes which document is loaded.
    /// </summary>
    public enum CHALLENGE_TYPES
    {
        USER_CHALLENGES,
        CAREER_CHALLENGES,
        DAILY_CHALLENGES,
    }

    OrderedDictionary<int, ChallengeParcer.Challenge> challenges = [];

    /// <summary>Which list it shows. The document is named after it.</summary>
    public CHALLENGE_TYPES ChallengeType { get; set; }

    protected override string Title => "CHALLENGES";

    public IReadOnlyDictionary<int, ChallengeParcer.Challenge> GetAllChallenges() => challenges;

    public override void CellViewSelected(int challengeId) => SetChoosenChallenge(challengeId);

    public void SetChoosenChallenge(int challengeId)
    {
        // An id that isn't in the list changes nothing.
        if (!challenges.TryGetValue(challengeId, out var challenge))
            return;
        Host.Preferences.Set(GameData.PREFS_CUR_CHALLENGE_ID, challengeId);
        WriteChosenChallengeToXML(challenge);
    }

    public void LoadHome()
    {
        MyPluginManager.instance?.ShowInterstitialOnWayHome();
        Host.Scenes.Load(SceneNames.LoadingHome);
    }

    public override void GoBack()
    {
        HomeNavigation.Remember(Host, GameData.CHALLENGES);
        LoadHome();
    }

    protected override void OnCreate() => LoadAllChallengesToList();

    protected override void OnStart()
    {
        MyPluginManager.instance?.LoadIronsourceInterstitialAd();
        MyPluginManager.instance?.HideBanner();
        int open = Host.Preferences.Unlocked(GameData.S_LAST_UNLOCKED_USER_CHALLENGE_ID);
        // If 4 is the unlocked id, 3 compares below it and is completed, 4 is open, and 5 is
        // locked.
        InitData(challenges.Select(entry => ChallengesCellData.Of(Host, entry.Key, entry.Value, StateOf(entry.Key.CompareTo(open)))));
    }

    void LoadAllChallengesToList()
    {
        var document = new XmlDocument();
        new EncryptedDataFile(ChallengeType.ToString().ToLowerInvariant()).LoadXMLFromAssest(document);
        try
        {
            // The field is assigned after the whole list has been read. One bad entry therefore
            // leaves it empty, and the page says that there are no challenges.
            challenges = ChallengeXml.ReadList(document);
        }
        catch (FormatException e)
        {
            Host.Log.Warn($"The list of challenges can't be read: {e.Message}");
        }
    }

    void WriteChosenChallengeToXML(ChallengeParcer.Challenge challenge)
    {
        var loader = Require<ChallengeLoader>();
        // The loader must hold the record before it is asked to start it.
        loader.Keep(challenge);
        loader.CheckEnergyAndLoadChallenge();
    }
}
