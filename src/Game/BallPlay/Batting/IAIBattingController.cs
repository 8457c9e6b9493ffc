namespace Zorvanta.Game.BallPlay.Batting;

/// <summary>The computer's plan for an innings: how many runs each batsman should make, and how fast.</summary>
interface IAIBattingController
{
    void ChooseTeam(Team playerTeam);
    void StartInnings();

    void UpdatePredictionResults();

    void BatsmenSelected();
    void NewBatsmanSelected(Batsman newBatsman);
    void BatsmanOut(int batsmanId);
    void Ready();
}
