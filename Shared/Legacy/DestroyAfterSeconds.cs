using Quandrel.Runtime;

/// <summary>Goes by itself after a while.</summary>
public sealed class DestroyAfterSeconds : Component
{
    /// <summary>0: it stays.</summary>
    public float _seconds = 2;

    /// <summary>What it emits dies out meanwhile.</summary>
    public bool _disableLoopingInParticles;

    /// <summary>It shrinks away.</summary>
    public float _tweenOutTime;
    public bool _disableInsteadOfDestroy;

    protected override void OnStarted()
    {
        if (_disableLoopingInParticles)
            foreach (var particles in Object.GetAllInChildren<Particles>()) particles.IsEmitting = false;
        if (_seconds > 0) Go(DestroyToken).Forget();
    }

    private async Task Go(CancellationToken ct)
    {
        await Wait.Seconds(_seconds, ct);
        if (_tweenOutTime > 0) await Transform.TweenScale(0, _tweenOutTime).Finished(ct);
        if (_disableInsteadOfDestroy) Object.SetActive(false);
        else Object.Destroy();
    }
}
