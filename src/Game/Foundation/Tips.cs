/*
 * Holds a fixed list of gameplay hints, each paired with the id of the picture that goes with it.
 */
namespace Zorvanta.Game.Foundation;

/// <summary>Things worth knowing, for loading screens and posters.</summary>
static class Tips
{
    /// <summary>
    /// Several tips share a picture: "attack_ball" stands twice and "bat_coach" three times, so a
    /// PictureId can't serve as a key to one tip. The text is shown to players as written, so a
    /// change to the rules of XP or batting power has to be repeated here.
    /// </summary>
    public static readonly IReadOnlyList<(string Text, string PictureId)> GENERAL_TIPS =
    [
        ("Switch to your favourite language for Commentary (English/Hindi). Go to Home > Settings > Commentary", "commentary"),
        (
            "RED Colored Pitch Marker indicates ATTACK BALL. Playing Loft shots on ATTACK BALL is risky, so try to play Gap shots.",
            "attack_ball"
        ),
        (
            "1 RUN = 1 XP & 1 WICKET = 3 XP. On Medium and Hard Modes you will get 2 times and 3times more XPs respectively for winning matches.",
            "xp"
        ),
        ("ATTACK BALLS will be given to the Bowlers if the Batsman is in Aggressive mode.", "attack_ball"),
        ("Try hitting FOURS to increase the BATSMAN POWER steadily.", "bat_coach"),
        ("Hitting Continuous Sixers will reduce the POWER of the batsman.", "coach"),
        ("In My Career mode, try to stay NOT OUT* for improving your Batting Average.", "bat_coach"),
        ("In My Career mode, try to take last ball single to keep your Strike ON!", "bat_coach"),
    ];
}
