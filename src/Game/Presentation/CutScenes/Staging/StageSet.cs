using System.Numerics;
using Zorvanta.Game.Art;
using Zorvanta.Platform.Drawing;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Presentation.CutScenes.Staging;

/// <summary>
/// Something that stands on the stage of a scene, such as a bench. It is kept from one time to the next, and seen only there.
/// </summary>
sealed class StageSet : Component
{
    const float Radius = 140;

    Prop? prop;
    Matrix4x4? place;

    CutSceneRunner Runner => field ??= Require<CutSceneRunner>();

    /// <summary>False while something new takes the place of what was made before.</summary>
    public bool IsMade { get; private set; }

    /// <summary>Has it made on a worker thread.</summary>
    public void Build(Func<BodyModel> make)
    {
        IsMade = false;
        BodyLoader.Of(Host).Make(this, _ => make(), Take);
    }

    /// <summary>Stands it on the stage of the scene that has just begun, if anybody watches.</summary>
    public void PutUp()
    {
        if (Runner.Playing != null)
            MoveTo(Runner.Troupe.Stage.Matrix);
    }

    protected override void OnStart() => Runner.Troupe.Left += () => MoveTo(null);

    void Take(BodyModel model)
    {
        IsMade = true;
        if (prop == null)
            Host.View.Props.Add(prop = new(model) { Radius = Radius });
        prop.Body = model;
        MoveTo(place);
    }

    void MoveTo(Matrix4x4? to)
    {
        place = to;
        if (prop != null)
        {
            prop.Visible = to != null;
            prop.Place = to ?? prop.Place;
        }
    }
}
