using System.Security.Cryptography;
using System.Text;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Storage;

namespace Zorvanta.Game.Career.Challenges;

/// <summary>A bar of energy pays for a challenge until it is won or lost, so a player who leaves it can go on for free.</summary>
static class PaidChallenge
{
    const string Key = "PREFS_PAID_CHALLENGE";

    /// <summary>Tells a challenge from all others, in any list.</summary>
    public static string IdOf(ChallengeParcer.Challenge challenge) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(ChallengeXml.DocumentOf(challenge).OuterXml)));

    /// <summary>Whether he has begun this challenge and not ended it.</summary>
    public static bool IsPaid(PreferenceStore store, ChallengeParcer.Challenge challenge) => store.Get(Key, "") == IdOf(challenge);

    /// <summary>Returns false if he has no energy for it.</summary>
    public static bool Pay(PreferenceStore store, ChallengeParcer.Challenge challenge)
    {
        if (IsPaid(store, challenge))
            return true;
        bool isPaid = false;
        Transaction.Run(() =>
        {
            isPaid = EnergyRefill.SpendEnergy();
            if (isPaid)
                store.Set(Key, IdOf(challenge));
        });
        return isPaid;
    }

    public static void End(PreferenceStore store) => store.Set(Key, "");
}
