using System.Numerics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding;

/// <summary>The views that the fielders ask for.</summary>
interface IFieldingCameras
{
    /// <summary>A new ball may have a close view of its own.</summary>
    void Ready();

    /// <summary>A short look over the shoulder of a man who throws from the deep.</summary>
    void ShowThrow(SceneObject thrower, Vector3 aim);

    /// <param name="umpire">Where the appeal goes.</param>
    void ShowAppeal(SceneObject bowler, Vector3 umpire, AppealType appealType);
}
