using System.Xml;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Files;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>Keeps the challenge that was chosen last, so that it can be played again without the list, and starts it.</summary>
class ChallengeLoader : Component
{
    readonly EncryptedDataFile file = new("challenge");
    ChallengeParcer.Challenge? myChallenge;

    protected virtual int MatchFormat => GameData.CHALLENGES;

    public void Keep(ChallengeParcer.Challenge chosen) => file.Save(ChallengeXml.DocumentOf(chosen));

    /// <summary>If the document can't be read, this is the challenge that was read before, or null.</summary>
    public ChallengeParcer.Challenge? GetCurrentChallenge()
    {
        var document = new XmlDocument();
        try
        {
            if (file.Read(document))
                myChallenge = ChallengeXml.ReadOne(document) ?? myChallenge;
        }
        catch (FormatException e)
        {
            Host.Log.Warn($"XML Error: {e.Message}");
        }
        return myChallenge;
    }

    /// <summary>
    /// Starts the challenge for a bar of energy, or goes on with it. Without energy, the panel that offers some opens instead.
    /// </summary>
    /// <returns>Whether it starts.</returns>
    public bool CheckEnergyAndLoadChallenge()
    {
        if (Host.Scenes.Coming != null)
            return false; // a second press would pay twice
        var challenge = GetCurrentChallenge();
        bool isPaid = challenge != null && PaidChallenge.Pay(Host.Preferences, challenge);
        if (challenge == null)
            MessageBox.Warn(Host, "NO CHALLENGE", "This challenge can't be read. It has cost you no energy.");
        else if (isPaid)
            LoadChallenge(challenge);
        else
            Require<EnergyPanel>().Open();
        Require<TopbarManager>().UpdateTopBar();
        return isPaid;
    }

    /// <summary>Makes it the set-up of the next match, and starts that match.</summary>
    public void LoadChallenge(ChallengeParcer.Challenge challenge)
    {
        MatchSetup.Choose(
            Host.Preferences,
            MatchFormat,
            challenge.player_team_type,
            challenge.player_team_id,
            challenge.opponent_team_type,
            challenge.opponent_team_id,
            challenge.total_overs,
            challenge.difficulty_level,
            challenge.stadium,
            challenge.pitch_type,
            challenge.weather
        );
        Host.Scenes.Load(SceneNames.LoadingMatch);
    }
}
