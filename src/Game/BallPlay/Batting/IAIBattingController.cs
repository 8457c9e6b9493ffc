namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The computer's plan for an innings: how many runs each batsman shall make, and how fast.</summary>
public interface IAIBattingController
{
    void ChooseTeam(Team playerTeam);
    void StartInnings();

    /// <summary>The innings has taken another course: plan the rest anew.</summary>
    void UpdatePredictionResults();

    void BatsmenSelected(IAIBatsman batsman1, IAIBatsman batsman2);
    void NewBatsmanSelected(IAIBatsman newBatsman, IAIBatsman oldBatsman);
    void BatsmanOut(int batsmanId);
    void Ready();

    /// <summary>Stands in where nothing is planned.</summary>
    sealed class Silent : IAIBattingController
    {
        public void ChooseTeam(Team playerTeam) { }

        public void StartInnings() { }

        public void UpdatePredictionResults() { }

        public void BatsmenSelected(IAIBatsman batsman1, IAIBatsman batsman2) { }

        public void NewBatsmanSelected(IAIBatsman newBatsman, IAIBatsman oldBatsman) { }

        public void BatsmanOut(int batsmanId) { }

        public void Ready() { }
    }
}
