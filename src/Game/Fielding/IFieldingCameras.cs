using System.Numerics;
using Zorvanta.Platform.Scenes;

namespace Zorvanta.Game.Fielding;

/// <summary>The views for which the fielders ask.</summary>
interface IFieldingCameras
{
    /// <summary>Allows <see cref="ShowThrow"/> once for the next ball.</summary>
    void AllowThrowView();

    /// <summary>A short look over the shoulder of a fielder who throws from the deep.</summary>
    void ShowThrow(SceneObject thrower, Vector3 aim);

    /// <param name="umpire">Where the umpire stands to whom they appeal.</param>
    void ShowAppeal(SceneObject bowler, Vector3 umpire, AppealType appealType);
}
