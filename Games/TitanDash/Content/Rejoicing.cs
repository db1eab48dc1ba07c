namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>Lets the runner cheer as long as its screen is there, and brings him those who have looked on.</summary>
internal sealed class Rejoicing : Component
{
    protected override void OnEnabled()
    {
        Cheer(true);
        if (Scenes.Find<TitanDashCharacterVisuals>() is not { } winner) return;
        foreach (var fan in Scenes.FindAll<Congratulating>()) fan.RunTo(winner.Transform);
    }

    protected override void OnDisabled() => Cheer(false);

    private static void Cheer(bool isOn)
    {
        foreach (var runner in Scenes.FindAll<TitanDashCharacterVisuals>()) runner._animator.Set(FighterClips.Rejoices, isOn);
    }
}
