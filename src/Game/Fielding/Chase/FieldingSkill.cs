using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Partners;
using Zorvanta.Game.Fielding.Players;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;

namespace Zorvanta.Game.Fielding.Chase;

/// <summary>How often catches and throws fail at one difficulty, from the page "fielding/skill" in the assets.</summary>
sealed class FieldingSkill
{
    readonly Dictionary<BallTake.Style, (float Catch, float Stop)> spills = [];
    readonly IMatchConditions match;
    readonly float computersClumsiness;
    readonly float playersClumsiness;
    readonly float hardHitSpeed;
    readonly float strayShare;

    /// <param name="difficulty">From 1 to 3.</param>
    public FieldingSkill(Host host, int difficulty)
    {
        match = host.Scenes.Require<IMatchConditions>();
        foreach (string[] words in DesignPage.Lines(host, "skill", "fielding"))
            switch (words)
            {
                case ["spills", var style, var catches, var stops]:
                    spills[Enum.Parse<BallTake.Style>(style, ignoreCase: true)] = (DesignPage.Number(catches), DesignPage.Number(stops));
                    break;
                case ["hard_hit", var speed]:
                    hardHitSpeed = DesignPage.Number(speed);
                    break;
                case ["stray", var of100]:
                    strayShare = DesignPage.Number(of100) / 100;
                    break;
                case ["level", var level, var computer, var player] when level == $"{difficulty}":
                    computersClumsiness = DesignPage.Number(computer);
                    playersClumsiness = DesignPage.Number(player);
                    break;
            }
    }

    public bool Spills(BallTake.Style style, bool isCatch, float speed) =>
        Utility.Random(0f, 100) < (isCatch ? spills[style].Catch : spills[style].Stop) * (0.5f + 0.5f * speed / hardHitSpeed) * Clumsiness;

    /// <summary>Draws how far beside its aim a throw of this length ends: to the right, or to the left if it is negative.</summary>
    public float Stray(float distance) => distance * strayShare * MathF.Sqrt(Clumsiness) * (Utility.Random(0f, 1) - Utility.Random(0f, 1));

    float Clumsiness => match.PlayerTeam == Team.Bowling ? playersClumsiness : computersClumsiness;
}
