/*
 * Stages the toss: the people, the coin's flight and the moves of the camera. BringPeople places
 * three actors at once and has their bodies made in tasks, which ArePeopleThere collects when they
 * are done. FlickCoin starts the clips; the release event calls LetGo, which shows the coin, and
 * from then on FlyCoin works out its place from the time passed. Film sets the shot that
 * OnLateStep plays.
 */
using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Game.Art.Bodies;
using Zorvanta.Game.Foundation;
using Zorvanta.Game.Foundation.Squads;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Interface;
using Zorvanta.Platform.Motion;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Match.Toss;

// Two captains in their jackets, the referee between them, the coin, and the camera.
public sealed partial class NewTossScene
{
    const float Gravity = 98.1f,
        CoinSpeed = 92,
        GroundHeight = 0.3f;

    /// <summary>
    /// Ends with the place, target and view with which arrival begins, so the camera goes on
    /// without a jump once the 8 seconds have run.
    /// </summary>
    static readonly Shot overTheGround = new(new(220, 130, -420), new(0, 30, 60), 38, new(60, 46, -190), new(0, 12, 30), 34, 8);
    static readonly Shot arrival = new(new(60, 46, -190), new(0, 12, 30), 34, new(7, 16, -16), new(0, 12.5f, 30), 30, 3.2f, 260);
    static readonly Shot coinInTheAir = new(new(-9, 8, 2), new(4, 15, 30), 38, new(-7, 8, 4), new(3, 24, 30), 40, 1, 120);
    static readonly Shot faces = new(new(3, 17, -10), new(0, 14, 30), 30, new(-2, 16, -4), new(0, 14, 30), 27, 5, 120);

    static readonly string[] bareheaded = ["STREET", "SCHOOL", "CLUB"];

    readonly List<(Actor Actor, Task<BodyModel> Body)> dressing = [];
    readonly Prop coin = new(TossCoinModel.Model) { Visible = false };
    Actor captain = null!,
        opponent = null!,
        referee = null!;
    /// <summary>
    /// Where the hand let go. With flicked, the moment of it, this is all that FlyCoin needs to
    /// know of the throw.
    /// </summary>
    Vector3 released;
    double flicked,
        filmed;
    Shot shot = overTheGround;

    /// <summary>A move of the camera, from one place and target to another.</summary>
    readonly record struct Shot(
        Vector3 From,
        Vector3 Target,
        float View,
        Vector3 To,
        Vector3 LastTarget,
        float LastView,
        float Seconds,
        float Blur = 0
    );

    XMLGamePlayers.Team Mine => players.GetMyCurrentTeam();
    XMLGamePlayers.Team Theirs => players.GetMyOpponentTeam();

    /// <summary>Adds the closed scene. Its camera has the last word, so add it after the others.</summary>
    public static void AddTo(SceneDirector scene)
    {
        var toss = scene.Add("toss");
        toss.IsOn = false;
        toss.Add<NewTossScene>();
    }

    protected override void OnLateStep()
    {
        FlyCoin();
        float part = Ease.Cross(Ease.Part((float)(Time.Now - filmed), 0, shot.Seconds));
        var camera = Host.View.Camera;
        camera.Position = Vector3.Lerp(shot.From, shot.To, part);
        camera.LookAt(Vector3.Lerp(shot.Target, shot.LastTarget, part));
        camera.FieldOfView = float.Lerp(shot.View, shot.LastView, part);
        (camera.Near, camera.BlurBeyond) = (1.5f, shot.Blur);
    }

    protected override void OnSwitchedOff() => Host.View.Props.Remove(coin);

    void BringPeople()
    {
        // Chosen once for both before the tasks start, as the two hats depend on each other.
        var (mine, theirs) = Hats();
        captain = Bring("captain", new(-8.5f, 0, 30), 150, () => Captain(Mine, players.GetPlayerTeamCaptain(), mine));
        opponent = Bring("opposing captain", new(8.5f, 0, 30), 210, () => Captain(Theirs, players.GetOpponentTeamCaptain(), theirs));
        referee = Bring("referee", new(0, 0, 37), 180, Referee);
        referee.Motion.Play("talk");
        Host.View.Props.Add(coin);
    }

    Actor Bring(string name, Vector3 place, float yaw, Func<BodyModel> make)
    {
        var person = Object.AddChild(name);
        person.Place = new(place, Turn.Yaw(yaw));
        var actor = person.Add<Actor>();
        actor.Motion.Play("field_stand");
        // Without a window no bodies are made; dressing then stays empty and ArePeopleThere is
        // true at once.
        if (Host.HasWindow)
            dressing.Add((actor, Task.Run(make)));
        return actor;
    }

    /// <summary>Lets everybody in who is dressed. True when nobody is missing.</summary>
    bool ArePeopleThere()
    {
        // Backwards, because RemoveAt shifts only entries that have been looked at already.
        for (int i = dressing.Count - 1; i >= 0; i--)
        {
            var (actor, body) = dressing[i];
            if (!body.IsCompleted)
                continue;
            // Taken out even if the making failed: a warning is logged, and nobody goes on waiting
            // for that person.
            dressing.RemoveAt(i);
            if (body.IsCompletedSuccessfully)
                actor.Body = body.Result;
            else
                Host.Log.Warn($"Somebody is missing at the toss: {body.Exception?.GetBaseException().Message}");
        }
        return dressing.Count == 0;
    }

    BodyModel Captain(XMLGamePlayers.Team team, XMLGamePlayers.Player player, Headgear hat)
    {
        var studio = Studio.Of(Host);
        var costume = studio.Costumes.Find(ResourcePaths.Costume(team.teamType, team.id)) ?? Art.Bodies.Dress.Practice.Costume;
        return studio.Bodies.Make(People.Of(player.faceId, team.id), new(costume, Outfit.Jacket)).With(hat);
    }

    BodyModel Referee()
    {
        var studio = Studio.Of(Host);
        var person = People.Of("ENG__97", "ENG") with { Age = 0.8f };
        return studio
            .Bodies.Make(person, new(studio.Costumes.Find(GameData.DIR_UMPIRE_COSTUMES + "odi") ?? Art.Bodies.Dress.Practice.Costume))
            .With(Headgear.None);
    }

    // By day one of them wears a hat. Streets, schools and clubs have neither.
    (Headgear Mine, Headgear Theirs) Hats()
    {
        if (bareheaded.Contains(Mine.teamType))
            return (Headgear.None, Headgear.None);
        // With no time stored the match counts as played by day. At any other time both wear caps.
        if (Host.Preferences.Get(GameData.PREFS_MATCH_TIME, GameData.TIME_DAY) != GameData.TIME_DAY)
            return (Headgear.Cap, Headgear.Cap);
        return Variety.Chance(50) ? (Headgear.Cap, Headgear.SunHat) : (Headgear.SunHat, Headgear.Cap);
    }

    /// <summary>The other captain tosses, since the player has called.</summary>
    void FlickCoin()
    {
        // Subscribed before the clip starts, so that its release can't be missed. LetGo takes
        // itself off again, so that one flick lets go once.
        opponent.Motion.Happened += LetGo;
        opponent.Motion.Play("toss_coin", 0.3f);
        captain.Motion.Play("toss_watch", 0.3f);
        referee.Motion.Play("toss_watch", 0.3f);
        Film(coinInTheAir);
    }

    void LetGo(ClipEvent moment)
    {
        if (moment.Name != "release")
            return;
        opponent.Motion.Happened -= LetGo;
        (released, flicked, coin.Visible) = (opponent.Joint(Bone.RightHand), Time.Now, true);
    }

    void FlyCoin()
    {
        if (!coin.Visible)
            return;
        // Up at half of CoinSpeed, 46, and back under Gravity: the coin is highest after 46 /
        // 98.1, about 0.47 seconds, some 10.8 above the hand. Worked out from the release each
        // time, the path doesn't depend on the frame rate.
        float time = (float)(Time.Now - flicked),
            height = released.Y + CoinSpeed * 0.5f * time - Gravity * 0.5f * time * time;
        bool lies = height <= GroundHeight;
        // The drift ends after 1.1 seconds, 5.5 along x and 2.2 along z. The height is held at
        // GroundHeight, so the coin doesn't sink however long the scene goes on.
        var middle = new Vector3(
            released.X - 5 * MathF.Min(time, 1.1f),
            MathF.Max(height, GroundHeight),
            released.Z - 2 * MathF.Min(time, 1.1f)
        );
        // Turned before it is moved, so that it spins about its own middle; once it lies the angle
        // is 0.
        coin.Place = Matrix4x4.CreateRotationX(lies ? 0 : time * 34) * Matrix4x4.CreateTranslation(middle);
    }

    void ShowJoy(bool won)
    {
        (won ? captain : opponent).Motion.Play("happy_thumb", 0.3f);
        (won ? opponent : captain).Motion.Play("clap", 0.4f);
        referee.Motion.Play("talk", 0.3f);
        Film(faces);
    }

    /// <summary>
    /// Shot and time change together: a new shot with the old time would start partway or at its
    /// end.
    /// </summary>
    void Film(Shot next) => (shot, filmed) = (next, Time.Now);
}
