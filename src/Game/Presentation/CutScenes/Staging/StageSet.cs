using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>A thing on the stage of a scene, such as a bench. It is kept for the next time.</summary>
sealed class StageSet : Component
{
    const float Radius = 140;

    readonly List<Prop> props = [];
    Matrix4x4[] places = [Matrix4x4.Identity];
    Matrix4x4? stage;

    CutSceneRunner Runner => field ??= Require<CutSceneRunner>();

    /// <summary>False while it is being made, even if an older one is there.</summary>
    public bool IsMade { get; private set; }

    public void Build(Func<BodyModel> make) => Build(_ => make());

    /// <param name="at">Its places on the stage. Without any, it stands in the middle.</param>
    public void Build(Func<Studio, BodyModel> make, params Matrix4x4[] at)
    {
        IsMade = false;
        places = at is [] ? [Matrix4x4.Identity] : at;
        BodyLoader.Of(Host).Make(this, make, Show);
    }

    /// <summary>Puts it on the stage of the scene that has just begun, if that is shown.</summary>
    public void PutUp()
    {
        if (Runner.Playing != null)
            MoveTo(Runner.Troupe.Stage.Matrix);
    }

    protected override void OnStart() => Runner.Troupe.Cleared += () => MoveTo(null);

    void Show(BodyModel model)
    {
        IsMade = true;
        while (props.Count < places.Length)
        {
            props.Add(new(model) { Radius = Radius });
            Host.View.Props.Add(props[^1]);
        }
        foreach (var prop in props)
            prop.Body = model;
        MoveTo(stage);
    }

    void MoveTo(Matrix4x4? to)
    {
        stage = to;
        foreach (var (number, prop) in props.Index())
        {
            prop.Visible = to != null && number < places.Length;
            if (prop.Visible)
                prop.Place = places[number] * to!.Value;
        }
    }
}
