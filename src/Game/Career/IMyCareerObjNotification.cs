namespace Zorvanta.Game.Career;

/// <summary>The bar that counts the career batsman's fours and sixes against the goal of his stage.</summary>
public interface IMyCareerObjNotification
{
    void SetColor(byte r, byte g, byte b, byte a);
    void ShowObjectiveNotification(string text);
}
