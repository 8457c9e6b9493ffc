namespace Zorvanta.Desktop.Tests;

/// <summary>A player who finds his way through the game, always takes the shortest match, and is in a hurry.</summary>
static class WalkRoutes
{
    const string Match = "GameScene";
    const string Password = "cover drive";

    // The first of these that is on the screen is pressed.
    static readonly string[] onwards =
    [
        "SKIP",
        "HEADS",
        "BAT",
        "NO THANKS",
        "CLOSE",
        "RESUME",
        "COLLECT",
        "CONTINUE",
        "OK",
        "OVERS less",
        "DIFFICULTY less",
        "SAVE",
        "CHOOSE TEAM",
        "PALM COVE",
        "PLAY",
        "play",
        "NEXT",
        "HOME",
    ];

    // Real hands never keep time like a clock. If these did, they could stop the speed meter at the same no-ball for ever.
    static readonly Random rhythm = new(1);

    static readonly string[] homewards = ["OK", "CLOSE", "CONTINUE", "HOME", "STADIUM", "BACK"];

    extension(RealPlayer player)
    {
        public void SignUp(string name)
        {
            player.Press("PLAY");
            player.Type("FULL NAME", "Ashwin Raman");
            player.Type("USER NAME", name);
            player.Type("E-MAIL", $"{name}@example.com");
            player.Type("PASSWORD", Password);
            player.Press("submit", "ENGLISH");
        }

        /// <summary>A machine with a store of secrets logs in by itself.</summary>
        public void LogIn()
        {
            player.Press("PLAY");
            player.Until(() => player.CanPress("PASSWORD") || player.CanPress("QUICK MATCH"), "the game asks or knows who plays");
            if (!player.CanPress("PASSWORD"))
                return;
            player.Type("PASSWORD", Password);
            player.Press("submit");
        }

        /// <summary>From a set-up screen into the match, through it with bat and ball, and from its result back home.</summary>
        public void PlayOut()
        {
            player.Until(() => player.Scene == Match, "the match begins", () => player.GoOn("Return"));
            player.Until(() => player.Scene != Match, "the match is over", () => player.GoOn("Up", "Return"));
            player.GoHome();
        }

        public void GoOn(params string[] otherwiseKeys)
        {
            if (Array.Find(onwards, player.CanPress) is { } button)
            {
                player.TryPress(button);
                return;
            }
            foreach (string key in otherwiseKeys)
            {
                player.Watch(rhythm.NextDouble());
                if (Array.Exists(onwards, player.CanPress))
                    return; // it has come in the meantime, and the key would press what he hasn't read
                player.Hit(key);
            }
        }

        public void GoHome() => player.Until(() => player.CanPress("MY CAREER"), "he is at home", () => _ = homewards.Any(player.TryPress));

        /// <summary>The words of his profile, without the clock of the energy bars.</summary>
        public string[] ReadProfile()
        {
            player.Press("profile");
            player.Until(() => player.CanPress("BACK"), "the profile is open");
            player.Watch(2); // its figures count up
            string[] words = [.. player.Words.Where(static words => !words.Contains(':'))];
            player.GoHome();
            return words;
        }
    }
}
