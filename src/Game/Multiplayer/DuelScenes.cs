/*
 * Registers the two scenes of a duel, each built by a lambda on one shared object that carries the
 * squads and the scene's manager. The room client sits on an object that survives loads, so its
 * connection and remembered room id outlast a change of scene.
 */
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Game.Multiplayer.Lobby;
using Zorvanta.Game.Multiplayer.Rooms;
using Zorvanta.Game.Multiplayer.SetUp;
using Zorvanta.Game.Screens.TopBar;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Multiplayer;

/// <summary>The set-up and the lobby of a duel, and the room, which exists in all scenes.</summary>
static class DuelScenes
{
    public static void Register(SceneDirector scenes)
    {
        scenes.Add("room").Add<RoomClient>().Object.SurvivesLoads = true;
        scenes.Register(new(SceneNames.Duel, static scene => WithTeams(scene).Add<MultiPlayerMatchManager>()));
        scenes.Register(new(SceneNames.DuelLobby, static scene => WithTeams(scene).Add<NetworkManager>().Object.Add<MPScoreModeManager>()));
    }

    static SceneObject WithTeams(SceneDirector scene)
    {
        TopbarManager.AddTo(scene);
        return scene.Add("duel").Add<XMLGamePlayers>().Object;
    }
}
