namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>Takes an effect away when the last of its particles must be gone.</summary>
public sealed class ParticleSystemDestroyer : Component
{
    private const float WithoutParticles = 5, Margin = 0.1f;

    protected override void OnStarted() => DestroyLater(DestroyToken).Forget();

    private async Task DestroyLater(CancellationToken ct)
    {
        var systems = Object.GetAllInChildren<Particles>();
        float longest = systems.Count == 0 ? WithoutParticles : systems.Max(static one => one.Style.Life * (1 + one.Style.LifeSpread)) + Margin;
        await Wait.Seconds(longest, ct);
        Object.Destroy();
    }
}
