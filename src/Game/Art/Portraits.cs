using System.Collections.Concurrent;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Art.Signs;
using Zorvanta.Game.Foundation;
using Zorvanta.Platform;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Art;

/// <summary>Pictures of people, cut out from the chest up, for cards and menus. Each is made once, and kept between starts.</summary>
sealed class Portraits : Component
{
    const int Width = 600;
    const int Height = 800;

    readonly ConcurrentDictionary<string, Task> orders = new();

    public static Portraits Of(Host host) => host.Scenes.Find<Portraits>()!;

    /// <summary>
    /// The name of a picture among the snapshots. While it is being made, that of a calm face; null if there is none either.
    /// </summary>
    /// <param name="faceId">Whose face it is. By default, it is somebody who could play for the team.</param>
    public string? Find(string teamType, string teamId, string faceId = "", Mood mood = Mood.Calm)
    {
        string calm = NameOf(Mood.Calm);
        string? found = Find(NameOf(mood), (teamType, teamId, faceId, mood), static (studio, cricketer) =>
        {
            string path = ResourcePaths.Costume(cricketer.teamType, cricketer.teamId);
            var costume = studio.Costumes.Find(path) ?? Dress.Practice.Costume;
            return new Character(People.Of(cricketer.faceId, cricketer.teamId), new Dress(costume), Mood: cricketer.mood);
        });
        return found ?? (Snapshots.Has(calm) ? calm : null);

        string NameOf(Mood worn) => $"portrait {teamType} {teamId} {faceId} {worn}";
    }

    /// <summary>The same for one of the <see cref="Civilians"/>, such as "DAD_PROUD".</summary>
    public string? FindCivilian(string name) => Find($"portrait {name}", name, static (_, civilian) => Civilians.Of(civilian));

    string? Find<T>(string name, T who, Func<Studio, T, Character> choose)
    {
        if (Snapshots.Has(name))
            return name;
        if (Host.HasWindow && !orders.ContainsKey(name))
            orders[name] = Order(name, who, choose);
        return null;
    }

    // Each waits on a thread of its own, because it may have to wait for minutes during a match.
    Task Order<T>(string name, T who, Func<Studio, T, Character> choose) =>
        Task.Factory.StartNew(
            () =>
            {
                try
                {
                    var studio = Studio.Of(Host);
                    var character = choose(studio, who);
                    Snapshots.Keep(name, studio.Cache.Get(PictureForm.OfPerson, $"{character}", () => Take(studio, character)));
                }
                catch (Exception e) when (e is KeyNotFoundException or IOException or InvalidDataException)
                {
                    Host.Log.Warn($"The {name} failed: {e.Message}");
                }
            },
            TaskCreationOptions.LongRunning
        );

    // Waits on its own thread until the window has taken the picture.
    PictureData Take(Studio studio, Character character)
    {
        var body = ArtThreads
            .Run(() => studio.Bodies.Make(character.Person, character.Dress, 2048).With(character.Headgear))
            .GetAwaiter()
            .GetResult();
        var taken = new TaskCompletionSource<PictureData>(TaskCreationOptions.RunContinuationsAsynchronously);
        Host.View.Photos.Enqueue(new Photo(PortraitPose.Of(body, character.Mood, Motions.Of(Host)), Width, Height, taken.SetResult));
        return taken.Task.Result;
    }
}
