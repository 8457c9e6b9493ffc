using System.Numerics;
using Zorvanta.Game.Presentation.CutScenes.Scripts;
using Zorvanta.Game.Presentation.CutScenes.Staging;
using Zorvanta.Platform.Drawing;

namespace Zorvanta.Game.Presentation.Cameras;

/// <summary>Films the cut scenes. It keeps the last picture until the next scene or until another camera takes over.</summary>
sealed class CutSceneCamera : MatchCamera
{
    // How fast the camera follows a person's hips, as a rate per second. It is too slow for their sway at each step.
    const float FollowRate = 3;

    Take? take;
    SceneActors troupe = null!;
    double began;
    CameraShot? shot;
    Vector3 steadyHips;

    /// <summary>Raised when another camera takes over.</summary>
    public event Action? CutAway;

    public void Film(Take next, SceneActors players)
    {
        take = next;
        troupe = players;
        began = Time.Now;
        shot = null;
    }

    public override void Aim(Camera eye)
    {
        if (take != null)
            Move(take, (float)(Time.Now - began));
        base.Aim(eye);
    }

    protected override void OnSwitchedOff()
    {
        take = null;
        CutAway?.Invoke();
    }

    void Move(Take filmed, float time)
    {
        var next = filmed.ShotAt(time);
        bool isCut = !ReferenceEquals(shot, next);
        shot = next;
        var man = shot.Subject == null ? null : troupe.OnStage.GetValueOrDefault(shot.Subject);
        var hips = man == null ? default : man.Feet - man.Object.Position;
        steadyHips = isCut ? hips : Vector3.Lerp(steadyHips, hips, 1 - MathF.Exp(-FollowRate * Time.Delta));
        var subject = (man?.Object.Position ?? troupe.Stage.Position) + steadyHips;
        if (isCut)
            new Background([.. troupe.OnStage.Values.Distinct()], CameraAfter, MathF.Max(shot.Move.End - time, 0)).Arrange();
        Frame(time, subject);
        // A close near plane makes the lines on the grass flicker when they are far away, as they are from high up.
        Near = Math.Clamp(Position.Y / 12, 1.5f, 12);

        Camera CameraAfter(float seconds)
        {
            Frame(time + seconds, subject + (man?.WayIn(seconds) ?? default));
            var eye = new Camera();
            base.Aim(eye);
            return eye;
        }
    }

    void Frame(float time, Vector3 subject)
    {
        var key = shot!.Move.At(time);
        var onSubject = troupe.Stage with { Position = subject };
        LookAt((shot.GoesAlong ? onSubject : troupe.Stage).Carry(key.Eye), onSubject.Carry(key.Target), key.FieldOfView);
        BlurBeyond = key.BlurBeyond;
    }
}
