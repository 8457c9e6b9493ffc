/*
 * Lists the still pictures to be taken, each as a plan with a camera angle, a size and what is to
 * be seen: posed models, a trophy, a match in play or just the ground. The list is built once,
 * partly from entries written out in full and partly from helpers that make families of similar
 * pictures. A helper takes what differs within its family and fixes the rest, so a change in it
 * reaches the whole family. Camera points are X, Y and Z with Y up, while a model's place is X, Z
 * and a yaw in degrees.
 */
using System.Numerics;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using static Zorvanta.Game.Art.Bodies.Headgear;

namespace Zorvanta.Desktop.Gallery;

/// <summary>Every picture under assets/pictures and assets/tips.</summary>
static class PostcardList
{
    /// <summary>
    /// This must stay above All: static fields are set in the order they are written, and All reads
    /// this array while it is being built, so below it the array would still be null. The position
    /// of a country matters too, because BehindLogo picks the scene by it. Inserting one in the
    /// middle gives each later country another pose and another side of the ground. The code itself
    /// serves both as the team and as the end of the picture's name, such as "curtain_AFG".
    /// </summary>
    static readonly string[] countries =
    [
        "AFG",
        "AUS",
        "BAN",
        "CAN",
        "ENG",
        "HK",
        "IND",
        "IRE",
        "KEN",
        "NED",
        "NEP",
        "NZ",
        "PAK",
        "RSA",
        "SCO",
        "SL",
        "UAE",
        "USA",
        "WI",
        "ZIM",
    ];

    // Each begins with its angle: a name, the eye, what it looks at, the field of view, from where on the distance is blurred, and how
    // much. Then come the picture's width and height.
    // csharpier-ignore
    public static readonly PostcardPlan[] All =
    [
        new(new("quick_match", new(10, 7, 52), new(2, 12, 88), 21, 140, 0.012f), 1080, 420,
            new PostcardPlan.Model("IND", 0, Helmet, "l_on_side_slog_1", 0.8f, new(0, 88.4f, 180), "bat")),
        new(new("tournaments", new(30, 8, 0), new(40, 16.8f, 40), 20, 100, 0.02f), 800, 420,
            new PostcardPlan.Model("AUS", 2, None, "lift_trophy", 2, new(40, 40, 190), GameData.CUP_WC)),
        new(new("career", new(50, 13, 8), new(39.5f, 15.5f, 40), 21.5f, 100, 0.02f), 800, 420,
            new PostcardPlan.Model("IND", 4, Helmet, "bat_rest_home", 0.5f, new(40, 40, 170), "bat")),
        new(new("modes", new(40, 7, 85), new(40, 11, 40), 28, 100, 0.02f), 480, 660,
            new PostcardPlan.Model("PAK", 5, None, "appeal_1", 0.9f, new(40, 40, -20))),
        new(new("events", new(60, 14, 200), new(480, 330, 900), 40), 480, 660) { Hour = "night" },
        new(new("duel", new(40, 13, -4), new(40, 13.4f, 40), 14, 100, 0.02f), 800, 420,
            new("ENG", 1, Helmet, "stand_arms_folded", 0.3f, new(37.6f, 40, 225)),
            new("WI", 3, Helmet, "stand_arms_folded", 0.3f, new(42.6f, 40, 135))),
        new(new("dressing_room", new(34, 13, 4), new(40, 12, 40), 25, 100, 0.02f), 480, 660,
            new PostcardPlan.Model("RSA", 1, Cap, "stand", 0.3f, new(40, 40, 0))),
        new(new("beach", new(6, 8, 48), new(1, 9.5f, 88), 40, 200, 0.005f), 480, 660,
            new PostcardPlan.Model("WI", 6, SunHat, "l_lofted_pull_1", 0.9f, new(0, 88.4f, 180), "bat")) { Ground = "cove", Hour = "evening" },

        new(new("beach_match", new(10, 7, 52), new(1.5f, 10.5f, 88), 38, 200, 0.004f), 720, 660,
            new PostcardPlan.Model("IND", 0, Cap, "l_on_side_slog_1", 0.8f, new(0, 88.4f, 180), "bat")) { Ground = "cove", Hour = "day" },
        new(new("beach_league", new(30, 8, 440), new(40, 16.5f, 480), 27, 100, 0.005f), 600, 660,
            new PostcardPlan.Model("WI", 2, None, "lift_trophy", 2, new(40, 480, 190), GameData.CUP_PLC)) { Ground = "cove", Hour = "day" },
        new(new("beach_cup", new(232, 9, 545), new(232, 15, 590), 30, 140, 0.003f), 1040, 752,
            new("IND", 2, None, "lift_trophy", 2, new(232, 590, 185), GameData.CUP_PLC),
            new("IND", 5, Cap, "appeal_1", 0.9f, new(221, 596, 160)),
            new("IND", 7, SunHat, "stand_arms_folded", 0.3f, new(242, 595, 200))) { Ground = "cove", Hour = "day" },
        new(new("beach_record", new(50, 13, 448), new(39, 14.5f, 480), 30, 100, 0.005f), 600, 660,
            new PostcardPlan.Model("AUS", 4, SunHat, "bat_rest_home", 0.5f, new(40, 480, 170), "bat")) { Ground = "cove", Hour = "day" },
        new(new("beach_store", new(-70, 14, 580), new(-128, 30, 720), 40, Near: 5), 600, 660) { Ground = "cove", Hour = "day" },
        new(new("beach_1", new(-110, 50, 400), new(-180, 25, 720), 44, Near: 10), 1280, 860) { Ground = "cove", Hour = "day" },
        new(new("beach_2", new(-230, 70, 380), new(-380, 10, 950), 46, Near: 10), 1280, 860) { Ground = "pier", Hour = "dusk" },
        new(new("beach_3", new(-40, 60, 380), new(-400, 0, 1500), 36, Near: 10), 1280, 860) { Ground = "point", Hour = "afternoon" },

        new(new("mode_25", new(40, 12, -6), new(40, 11, 40), 30, 100, 0.02f), 600, 860,
            new("IND", 2, Cap, "stand_arms_folded", 0.3f, new(37.2f, 40, 200)),
            new("AUS", 4, Cap, "stand_arms_folded", 0.3f, new(43, 42, 160))),
        new(new("mode_15", new(6, 5, 48), new(1.5f, 10, 88), 42, 140, 0.014f), 600, 860,
            new PostcardPlan.Model("WI", 0, Helmet, "l_on_side_slog_1", 0.95f, new(0, 88.4f, 180), "bat")) { Hour = "night" },
        new(new("mode_16", new(-14, 10, 48), new(0, 7.5f, 90), 36, 140, 0.014f), 600, 860,
            new PostcardPlan.Model("NZ", 0, Helmet, "s_ff_defence_1_v2", 0.6f, new(0, 88.4f, 180), "bat")) { Ground = "nets", Hour = "day" },
        new(new("mode_19", new(40, 11, -12), new(40, 11, 40), 30, 100, 0.02f), 600, 860,
            new("PLC/MUS", 2, None, "stand_arms_folded", 0.3f, new(40, 38, 180)),
            new("PLC/CHL", 4, None, "stand", 0.3f, new(35, 46, 195)),
            new("PLC/KOG", 7, None, "stand", 0.3f, new(45, 46, 165))) { Hour = "night" },
        new(new("mode_2", new(-24, 8, 50), new(0, 10.5f, 84), 47, 140, 0.014f), 600, 860,
            new PostcardPlan.Model("TEST/ENG", 0, Helmet, "s_cover_drive_1", 0.68f, new(0, 88.4f, 180), "bat")) { Hour = "day" },
        new(new("mode_18", new(-14, 8, 40), new(0, 11, 90), 42, 200, 0.006f), 600, 860,
            new PostcardPlan.Model("IND", 8, None, "l_lofted_pull_1", 0.9f, new(0, 88.4f, 180), "bat")) { Ground = "street", Hour = "afternoon" },

        Cup(GameData.ASIA_CUP, GameData.CUP_ASIA, "dusk"),
        Cup(GameData.PLC, GameData.CUP_PLC, "night"),
        Cup(GameData.PPL, GameData.CUP_PPL, "evening"),
        Cup(GameData.BSL, GameData.CUP_BSL, "dusk"),
        Cup(GameData.APL, GameData.CUP_APL, "afternoon"),
        Cup(GameData.CHAMPIONS_LEAGUE, GameData.CUP_CHAMPIONS_LEAGUE, "night"),
        Cup(GameData.COF, GameData.CUP_COF, "evening"),
        Cup(GameData.KNOCKOUT_CUP, GameData.CUP_KNOCKOUT, "day"),
        Cup(GameData.WORLD_CUP_20, GameData.CUP_WCT20, "dusk"),
        Cup(GameData.WORLD_CUP_50, GameData.CUP_WC, "night"),

        new(new("ground_a", new(-170, 265, -960), new(30, 75, 100), 56, Near: 10), 1280, 720),
        new(new("ground_b", new(-170, 150, -700), new(30, 75, 100), 50, Near: 10), 1280, 720) { Ground = "park", Hour = "afternoon" },
        new(new("ground_c", new(-60, 60, -330), new(10, 50, 100), 50, Near: 10), 1280, 720) { Ground = "street", Hour = "evening" },
        Strip("green"),
        Strip("dead"),
        Strip("dusty"),
        Strip("common"),

        new(new("overs", new(50, 14.5f, -440), new(-12, 86, 0), 50, Near: 5), 960, 680) { HasMatch = true },
        new(new("difficulty", new(-70, 12, -130), new(0, 13, -84), 26, 200, 0.006f, Moment: -0.01f), 960, 680) { HasMatch = true },

        Graphics("low", Quality.Low),
        Graphics("medium", Quality.Medium),
        Graphics("high", Quality.High),
        Commentators("english", "comm_eng"),
        Commentators("hindi", "comm_hindi"),
        new(new("crowd", new(50, 14.5f, -440), new(-12, 96, 0), 30, Near: 5), 1792, 470),
        new(new("replay", new(-32, 7.5f, 46), new(-2, 10, 92), 34, 220, 0.005f, Moment: 0.8f), 860, 660) { HasMatch = true },

        // These stand behind the logo whenever a curtain covers the match.
        .. countries.Select(static (country, number) => BehindLogo($"curtain_{country}", country, number)),

        // The tips of the loading scenes, which have a folder of their own.
        Commentators("english", "comm_eng") with { Angle = new("../tips/commentary", new(40, 14, 0), new(40, 13.4f, 40), 19, 100, 0.012f), Width = 1100, Height = 720 },
        new(new("../tips/attack_ball", new(-52, 12, -50), new(-6, 12, -88), 30, 200, 0.006f, Moment: -0.01f), 1100, 720) { HasMatch = true },
        new(new("../tips/bat_coach", new(-26, 7.5f, 52), new(-2, 10, 90), 34, 220, 0.005f, Moment: 0.8f), 1100, 720) { HasMatch = true },
        new(new("../tips/coach", new(10, 6, 48), new(1.5f, 11.5f, 88), 36, 140, 0.008f), 1100, 720,
            new PostcardPlan.Model("AUS", 0, Helmet, "l_lofted_pull_1", 0.9f, new(0, 88.4f, 180), "bat")),
        new(new("../tips/xp", new(50, 12, 6), new(39, 14.5f, 40), 28, 100, 0.008f), 1100, 720,
            new PostcardPlan.Model("ENG", 4, Helmet, "bat_rest_home", 0.5f, new(40, 40, 170), "bat")),

        new(new("view_batsman", new(0, 21, 130), new(0, -5.8f, 30), 48), 960, 680) { HasMatch = true },
        new(new("view_bowler", new(-12.5f, 24, -160), new(-8, -2.8f, -60), 35, Moment: -0.12f), 960, 680) { HasMatch = true },
        new(new("view_broadcast", new(-3, 14, -298), new(-6, 5.7f, 88), 6.6f, 550, 0.0022f, Moment: -0.02f, NearestPerson: 150), 960, 680)
        {
            // Plans with a match list no models of their own. Here the eye stands at Z −298 and
            // looks at Z 88, about 386 units away, which is why the field of view is as narrow as
            // 6.6 and the blur starts only at 550, well behind the point looked at.
            HasMatch = true,
        },
    ];

    // Two batsmen celebrate over their wicket, high enough for the logo at their feet.
    static PostcardPlan BehindLogo(string name, string country, int number)
    {
        // The three scenes take turns through the list of countries: AFG (0) gets the first, AUS
        // (1) the second, BAN (2) the third, and CAN (3) the first again. Places are relative to
        // the wicket and not yet turned by the yaw. The cast in the first arm is needed, since a
        // collection expression has no type of its own and the other arms take theirs from it.
        var (yaw, men) = (number % 3) switch
        {
            0 => (
                47,
                (PostcardPlan.Model[])
                    [
                        new(country, 8, Helmet, "bat_high_five", 0.3f, new(5.4f, 8, -55), "bat"),
                        new(country, 4, Helmet, "bat_high_five_2", 0.3f, new(-5.4f, 8, 55), "bat") { IsLeftHanded = true },
                    ]
            ),
            1 => (
                150,
                [
                    new(country, 2, Helmet, "bat_blades_meet", 0.1f, new(4.4f, 8, -60), "bat") { IsLeftHanded = true },
                    new(country, 0, Helmet, "bat_blades_meet_2", 0.7f, new(-4.4f, 9.1f, 60), "bat"),
                ]
            ),
            _ => (
                236,
                [
                    new(country, 9, Helmet, "bat_gloves_meet", 0.3f, new(-6, 8, 55), "bat"),
                    new(country, 6, Helmet, "bat_gloves_meet_2", 0.3f, new(2, 8, -55), "bat"),
                ]
            ),
        };
        // Four team mates run in behind the pair, which makes six men in each picture. Their
        // numbers 1, 3, 5 and 7 are used by none of the three pairs, so no player appears twice;
        // keep that in mind when changing a number above. Seen from the eye at Z 40, the first two
        // are about 71 units away and the last two 100 or more, so with blur starting at 80 only
        // the last two fall into it.
        men =
        [
            .. men,
            new(country, 1, Cap, "joy_run_in", 0.1f, new(24, -26, -20)),
            new(country, 3, None, "joy_run_in_3", 0.34f, new(-23, -28, 24)),
            new(country, 5, None, "joy_run_in_2", 0.2f, new(38, -52, -24)),
            new(country, 7, Cap, "joy_run_in", 0.4f, new(-40, -58, 26)),
        ];
        // The origin of the scene is the wicket at Z 100.75, the same distance from the middle as
        // in MatchDemo. Men and camera are all carried through this one place, so the yaw turns
        // the whole group together: the composition stays as laid out above, and only the
        // background behind it changes.
        var stage = new GroundPlace(0, 100.75f, yaw);
        // In the scene's own terms the eye is 5 units high and 32 in front of the pair, who stand
        // at about Z 8. It looks up to a point 13.4 high between them.
        var eye = new CameraAngle(name, stage.Carry(new Vector3(-2, 5, 40)), stage.Carry(new Vector3(0, 13.4f, 8)), 37, 80, 0.0035f, 1);
        // Only the places are rewritten, from the scene's terms to the ground's; clip, headgear
        // and the left-handed mark are kept. The sun is tied to the yaw, so light falls on the men
        // from the same side in each scene: yaws of 47, 150 and 236 give sun angles of 92, 195 and
        // 281.
        return new(eye, 1920, 1000, [.. men.Select(man => man with { Place = stage.Carry(man.Place) })]) { SunAngle = stage.Yaw + 45 };
    }

    /// <summary>
    /// A cup on the plinth, without any models. The format number is used only for the picture's
    /// name, so two calls with the same format would yield the same name. The eye is lower than its
    /// target, 1.6 against 2.2, and so looks slightly up at the cup. It follows the plinth along X,
    /// but its Z of 22 is fixed: moving the plinth along Z would change the distance, and with it
    /// the size of the cup in the picture.
    /// </summary>
    static PostcardPlan Cup(int format, string trophy, string hour) =>
        new(
            new(
                $"tournament_{format}",
                new(PostcardPhotographer.Plinth.X + 2, 1.6f, 22),
                PostcardPhotographer.Plinth with
                {
                    Y = 2.2f,
                },
                26,
                60,
                0.02f,
                1
            ),
            600,
            860
        )
        {
            Trophy = trophy,
            Hour = hour,
        };

    /// <summary>
    /// The pictures of this family share the eye, the moment and the size, so that what differs
    /// between them comes from the quality alone. Keep it that way if they are to be compared side
    /// by side.
    /// </summary>
    static PostcardPlan Graphics(string name, Quality quality) =>
        new(new($"graphics_{name}", new(-34, 13, 30), new(-1, 10, 90), 34, Moment: 0.8f), 600, 760) { HasMatch = true, Quality = quality };

    /// <summary>
    /// Two commentators stand 3.4 units either side of X 40, the line along which the camera looks,
    /// and are turned by different yaws. One talks while the other listens, at the same second. The
    /// costume is a prefix: "comm_eng" becomes "comm_eng1" and "comm_eng2". The commentary tip also
    /// starts from this plan and replaces its angle and size, so moving the pair here means
    /// checking that picture as well.
    /// </summary>
    static PostcardPlan Commentators(string language, string costume) =>
        new(
            new($"commentary_{language}", new(40, 14, 0), new(40, 13.4f, 40), 19, 100, 0.012f),
            960,
            780,
            new($"{costume}1", 0, None, "host_talk", 0.6f, new(36.6f, 40, 160)),
            new($"{costume}2", 0, None, "host_listen", 0.6f, new(43.4f, 40, 205))
        );

    /// <summary>
    /// The camera looks down at about 22 degrees, from a height of 20, on a spot of bare ground at
    /// Z 84. The hour is fixed to day so that the strips differ by their pitch and not by the
    /// light.
    /// </summary>
    static PostcardPlan Strip(string pitch) =>
        new(new($"pitch_{pitch}", new(-22, 20, 40), new(0, 0, 84), 34), 600, 300) { Pitch = pitch, Hour = "day" };
}
