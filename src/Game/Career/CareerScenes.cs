/*
 * Registers the scenes of the career and builds the objects in each of them. Register gives the
 * director one builder per scene, and for the career page also PrepareGround, which works out the
 * ground from the saved career and reports its progress. Each builder adds named objects and hangs
 * components on them. The career page and the gallery share AddCamera, while the builder of the
 * press meet doesn't call it.
 */
using Zorvanta.Game.Art;
using Zorvanta.Game.Career.Editor;
using Zorvanta.Game.Career.Friends;
using Zorvanta.Game.Career.Home;
using Zorvanta.Game.Career.Keepsakes;
using Zorvanta.Game.Career.Looks;
using Zorvanta.Game.Career.PressMeet;
using Zorvanta.Game.Career.Rules;
using Zorvanta.Game.Career.Story;
using Zorvanta.Game.Foundation.Services;
using Zorvanta.Game.Foundation.Sound;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.FrontEnd.Home;
using Zorvanta.Game.FrontEnd.Loading;
using Zorvanta.Game.Presentation;
using Zorvanta.Game.Screens;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform;
using Zorvanta.Platform.Scenes;
using Zorvanta.Platform.Sound;

namespace Zorvanta.Game.Career;

/// <summary>The career page, and the two places that it leads to besides the match.</summary>
static class CareerScenes
{
    public static void Register(SceneDirector scenes)
    {
        scenes.Register(new(SceneNames.MyCareer, BuildPage, PrepareGround, WaitingBatsman.Making));
        scenes.Register(new(SceneNames.Gallery, BuildGallery));
        scenes.Register(LoadingScenes.Timed(SceneNames.LoadingPressMeet, SceneNames.PressMeet));
        scenes.Register(new(SceneNames.PressMeet, BuildPressMeet));
    }

    /// <summary>
    /// The stage is worked out from the career on the disk. Load gives null when there is no
    /// readable career, and a new MyCareerState then stands in, so a first visit gets a ground too.
    /// </summary>
    static Task PrepareGround(Host host, IProgress<float> progress)
    {
        var stage = CareerStage.Of(new CareerStateSaver().Load() ?? new());
        return GroundLoader.Of(host).Prepare(BatsmanPreview.GroundOf(stage.TeamType), progress);
    }

    static void BuildPage(SceneDirector scene)
    {
        var batsman = scene.Add("batsman");
        batsman.Add<LivingBackground>();
        batsman.Add<Actor>();
        batsman.Add<BatsmanPreview>();
        TopbarManager.AddTo(scene);
        AddCamera(scene);

        var page = scene.Add("career");
        page.Tag = ReceiverTags.Career;
        page.Add<InitBGM>();
        page.Add<XMLGamePlayers>();
        page.Add<MyCareerManager>();
        page.Add<Homecoming>();
        page.Add<FriendsBoard>();
        page.Add<CareerBackdrop>();
        // The home and the editor are the two components here that come with a Close call; the
        // others are added as they are.
        page.Add<CareerHome>(static home => home.Close());
        page.Add<BatsmanEditor>(static editor => editor.Close());
        page.Add<MyCareerLevelup>();
        page.Add<TeamSelectionPanel>();
        page.Add<MyCareerNewsPaper>();
        page.Add<MyCareerPopupManager>();
        page.Add<MyCareerAwardsManager>();
        page.Add<PressMeetPanel>();
        page.Add<FriendsPanel>();
        page.Add<EnergyPanel>();
    }

    static void BuildGallery(SceneDirector scene)
    {
        scene.Add("gallery").Add<GalleryManager>();
        AddCamera(scene);
    }

    static void BuildPressMeet(SceneDirector scene)
    {
        var room = scene.Add("press meet");
        room.Add<AudioSource>();
        room.Add<PressRoomStage>();
        room.Add<PressMeetManager>();
    }

    static void AddCamera(SceneDirector scene)
    {
        var camera = scene.Add("camera");
        camera.Add<Photographer>();
        camera.Add<Screenshots>();
    }
}
