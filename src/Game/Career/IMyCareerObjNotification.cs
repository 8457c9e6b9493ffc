namespace Zorvanta.Game.Career;

/// <summary>The bar that counts the career batsman's fours and sixes against the goal of his stage.</summary>
public interface IMyCareerObjNotification
{
    void SetColor(byte r, byte g, byte b, byte a);
    void ShowObjectiveNotification(string text);

    /// <summary>Stands in where nothing is shown.</summary>
    sealed class Silent : IMyCareerObjNotification
    {
        public void SetColor(byte r, byte g, byte b, byte a) { }

        public void ShowObjectiveNotification(string text) { }
    }
}
