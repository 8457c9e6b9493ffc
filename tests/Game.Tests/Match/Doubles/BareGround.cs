using Zorvanta.Game.BallPlay;
using Zorvanta.Game.BallPlay.Flight;
using Zorvanta.Game.Match.Toss;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Recipes;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Tests.Match.Doubles;

/// <summary>Completes a match scene that a test has begun. Whatever the test has added before is found first.</summary>
static class BareGround
{
    public static void AddTo(SceneDirector scene)
    {
        MatchModes.AddTo(scene);
        TossView.AddTo<NewTossScene>(scene);
        scene.Add("commentator").Add<NoCommentary>();
        var nobody = scene.Add("nobody");
        nobody.Add<Photographer>();
        nobody.Add<NoScenes>();
        nobody.Add<NoBall>();
        nobody.Add<NoStumps>();
        nobody.Add<NoConfidence>();
        nobody.Add<NoFielders>();
        nobody.Add<NoUmpires>();
        nobody.Add<NoCameras>();
        nobody.Add<NoStadium>();
        nobody.Add<NoCurtain>();
        nobody.Add<NoReplays>();
        nobody.Add<NoTutorial>();
        nobody.Add<NoReviews>();
    }

    sealed class NoBall : Component, IBall
    {
        public int GroundPitchCount => 0;
        public PlayerType Thrower => PlayerType.Bowler;

        public void Enable(bool enable) { }
    }
}
