using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.BallPlay.Deliveries;
using Zorvanta.Game.Presentation.CutScenes.Captions;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;

namespace Zorvanta.Game.Presentation.CutScenes;

/// <summary>Everybody leaves the field after an innings, because of rain, or after the match, which the winners celebrate.</summary>
sealed class PlayersExitCutScene : CutScene, IPlayersExitCutScene
{
    /// <summary>Stands for the result while the match isn't over.</summary>
    public const string NoResult = "NOTOVER";

    // Bangladesh celebrates with a dance.
    const string DancingTeam = "BAN";

    static readonly Matrix4x4 stumpGrip =
        Matrix4x4.CreateTranslation(0, -1.6f, 0)
        * Matrix4x4.CreateRotationX(MathF.PI * 0.75f)
        * Matrix4x4.CreateTranslation(-0.3f, -0.9f, 0);

    BodyModel? stump;

    public enum ExitType
    {
        Neutral,
        BattingTeamWon,
        BowlingTeamWon,
        Rain,
    }

    public void StartPlayersExitScene(ExitType exitType, string resultInfo, Action callback)
    {
        // Between the innings of a career match, nobody is shown walking off.
        if (Match.IsFirstInnings && Match.GetCareerBatsmanId() > 0)
        {
            callback();
            return;
        }
        string scene = exitType switch
        {
            ExitType.BattingTeamWon => Won("PlayersExit_BattingTeamWon", Batting.BattingTeam.id),
            ExitType.BowlingTeamWon => Won("PlayersExit_BowlingTeamWon", Require<BowlingController>().BowlingTeam.id),
            ExitType.Rain => "PlayersExit_Rain",
            _ => "PlayersExit_Neutral",
        };
        if (resultInfo != NoResult)
            Sounds.ClapPlayersOff(isVictory: exitType != ExitAfterDefeat);
        Runner.Play(scene, callback, null, resultInfo == NoResult ? [] : [new ResultCaption(resultInfo.ToUpperInvariant())]);
        if (exitType == ExitType.BattingTeamWon && stump != null)
            Runner.PerformerOf("batsman_2")?.Carried.Add(stump, Bone.LeftHand, stumpGrip);
    }

    protected override void OnCreate() => BodyLoader.Of(Host).Make(this, static studio => studio.Things.Stump(), made => stump = made);

    // How everybody leaves if the player's side has lost.
    ExitType ExitAfterDefeat => Batting.BattingTeam.id == Match.GetPlayerTeamId() ? ExitType.BowlingTeamWon : ExitType.BattingTeamWon;

    static string Won(string scene, string teamId) => teamId == DancingTeam ? scene + "_Dancing" : scene;
}
