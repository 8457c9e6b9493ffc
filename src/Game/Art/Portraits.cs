using System.Collections.Concurrent;
using System.Numerics;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Grounds;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Art;

/// <summary>
/// Pictures of players in their team's clothes, cut out from the chest up, for cards and menus. Each is made once, on other
/// cores, and kept among the snapshots and between starts.
/// </summary>
public sealed class Portraits : Component
{
    const int Width = 600,
        Height = 800;

    readonly ConcurrentDictionary<string, Task> orders = new();

    public static Portraits Of(Host host) => host.Scenes.Find<Portraits>()!;

    /// <summary>The name of the picture among the snapshots, or null as long as it is being made.</summary>
    /// <param name="faceId">Whose face; left out, somebody who could play for the team.</param>
    public string? Find(string teamType, string teamId, string faceId = "")
    {
        string name = $"portrait {teamType} {teamId} {faceId}";
        if (Snapshots.Has(name))
            return name;
        if (Host.HasWindow)
            orders.GetOrAdd(name, _ => Task.Run(() => Make(name, teamType, teamId, faceId)));
        return null;
    }

    void Make(string name, string teamType, string teamId, string faceId)
    {
        try
        {
            var studio = Studio.Of(Host);
            var dress = new Dress(studio.Costumes.Find(ResourcePaths.Costume(teamType, teamId)) ?? Dress.Practice.Costume);
            Snapshots.Keep(
                name,
                studio.Cache.Get(PictureForm.Form, $"{name} {dress}", () =>
                    Take(studio.Bodies.Make(People.Of(faceId, teamId), dress, 2048).With(Headgear.None))
                )
            );
        }
        catch (Exception e) when (e is KeyNotFoundException or IOException or InvalidDataException)
        {
            Host.Log.Warn($"The picture of a player of {teamId} failed: {e.Message}");
        }
    }

    // Waits on its own thread until the window has taken the picture.
    PictureData Take(BodyModel body)
    {
        var scene = new View { Light = Hour.ByName["dusk"].Light };
        var figure = new Figure(body);
        scene.Figures.Add(figure);
        var pose = new Pose();
        Motions.Of(Host)["stand"].PoseAt(0.2f, pose);
        pose.ToPalette(Matrix4x4.CreateScale(body.Scale) * Matrix4x4.CreateRotationY(MathF.PI * 1.08f), figure.Palette);
        var middle = figure.Joint(Bone.Neck) + new Vector3(0, 0.5f, 0);
        scene.Camera.Position = middle + new Vector3(0, -0.8f, -60);
        scene.Camera.LookAt(middle);
        scene.Camera.FieldOfView = 7.2f;

        var taken = new TaskCompletionSource<PictureData>(TaskCreationOptions.RunContinuationsAsynchronously);
        Host.View.Photos.Enqueue(new Photo(scene, Width, Height, taken.SetResult));
        return taken.Task.Result;
    }
}
