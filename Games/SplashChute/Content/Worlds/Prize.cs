namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;

/// <summary>What swims in the pool beside whoever comes in: a cup for the first ones, and a rubber duck for all others.</summary>
internal sealed class Prize : Component
{
    public required Slider Racer { get; init; }
    public required SceneObject Cup { get; init; }
    public required SceneObject Duck { get; init; }

    protected override void OnUpdate()
    {
        bool hasWon = Racer.CurrentRank.CurrentValue <= RaceNews.Podium;
        Cup.SetActive(hasWon);
        Duck.SetActive(!hasWon);
    }
}
