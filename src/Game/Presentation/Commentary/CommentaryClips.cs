/*
 * Maps each comment to the numbers of the sound files that can speak it. A comment listed in the
 * table gets the numbers of its row, and one that isn't listed gets a number derived from its enum
 * value. CommentryManager lists the files from All and picks one number from Of at random.
 */
using Zorvanta.Game.BallPlay;
using static Zorvanta.Game.BallPlay.Comment;

namespace Zorvanta.Game.Presentation.Commentary;

/// <summary>Which sound files belong to a comment. Their words are in tools/Sounds/Commentary/script.txt.</summary>
static class CommentaryClips
{
    // csharpier-ignore
    static readonly (int[] Clips, Comment[] Categories)[] beforeBall =
    [
        ([1001, 1002, 1004, 1005, 1006, 1007], [BB_AttackBall, B2_Attack, B3_Attack, B4_Attack, B5_Attack]),
        ([1003], [B4_AttackFireBatsman, B5_AttackFireBatsman]),
        ([1008], [BB_SpinBowlerIntro]),
        ([1009], [BB_PaceBowlerIntro]),
        ([1010], [BB_EcoBowlerIntro]),
        ([1011], [BB_CapBowlerIntro]),
        ([1012], [BB_WTBowlerIntro]),
        ([1013], [BB_ARBowlerIntro]),
        ([1014], [BB_PTBowlerIntro]),
        ([1015], [BB_SpinBowlerIntroNewBall]),
        ([1016], [BB_PaceBowlerIntroNewBall]),
        ([1017], [BB_CapBowlerIntroNewBall]),
        ([1018], [B1_Six]),
        ([1019], [B1_Four]),
        ([1020], [B1_Wicket]),
        ([1022], [B2_0Run, B3_0Run]),
        ([1023], [B2_1Run, B3_1Run, B4_1Run]),
        ([1024], [B2_2Runs, B3_2Runs]),
        ([1025], [B4_0Run]),
        ([1026], [B3_HatrickDots]),
        ([1027], [B3_HatrickSixes]),
        ([1028], [B4_LT3Runs, B5_1Run]),
        ([1029], [B4_GT10Runs]),
        ([1031], [B5_GT10Runs]),
        ([1032], [B5_GT15Runs]),
        ([1033], [B5_0Run, B5_Maiden]),
        ([1034], [B5_WicketBall]),
        ([1035], [B5_LT3Runs, B5_GT20Runs]),
        ([1036], [BB_BatsmanReady]),
        ([1037, 1038, 1039], [BB_FreehitFireBatsman]),
        ([1040], [BB_FreeHitGen]),
        ([1041], [BB_FreeHitAttack]),
        ([1042], [BB_HatrickBall]),
        ([1043, 1044, 1045], [B1_Rain, B2_Rain, B3_Rain, B5_Rain]),
    ];

    /// <summary>
    /// The first row that names the comment wins. Without one, Array.Find gives a default tuple
    /// whose Clips is null, so the value plus one is used: 0 gives clip 1. A member inserted into
    /// Comment therefore shifts the clips of those after it. Stands below beforeBall because static
    /// fields are initialized in textual order.
    /// </summary>
    static readonly Dictionary<Comment, int[]> clips = Enum.GetValues<Comment>()
        .ToDictionary(
            static comment => comment,
            static comment => Array.Find(beforeBall, row => row.Categories.Contains(comment)).Clips ?? [(int)comment + 1]
        );

    /// <summary>
    /// Comments can share a row, as B2_0Run and B3_0Run share 1022. CommentryManager makes these
    /// numbers dictionary keys, which must not repeat.
    /// </summary>
    public static IEnumerable<int> All => clips.Values.SelectMany(static numbers => numbers).Distinct();

    public static IReadOnlyList<int> Of(Comment comment) => clips[comment];
}
