namespace Quandrel.Home.Pets;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Can be eaten by a pet; goes bad if none comes.</summary>
public sealed class PetFood : Component
{
    private const float EdibleAfter = 1, BadAfter = 5, ShrinkSeconds = 1, GoneAfterMeal = 2;

    public required SceneObject _eatEffect;

    /// <summary>A pet is on its way, or it is too late.</summary>
    public bool Targeted;

    private CancellationToken _ct;

    public void Eat()
    {
        _eatEffect.SetActive(true);
        _eatEffect.SetParent(null);
        Transform.LocalScale = Vector3.Zero;
        DestroyAfterDelay().Forget();
    }

    /// <summary>At once: a pet may stand where it appears.</summary>
    protected override void OnCreated()
    {
        _eatEffect.SetActive(false);
        var collider = Object.Require<Collider>();
        collider.Enabled = false;
        _ct = DestroyToken;
        ActivateAfterDelay(collider).Forget();
        DestroyIfNotTargeted().Forget();
    }

    private async Task ActivateAfterDelay(Collider collider)
    {
        await Wait.Seconds(EdibleAfter, _ct);
        collider.Enabled = true;
    }

    private async Task DestroyIfNotTargeted()
    {
        await Wait.Seconds(BadAfter, _ct);
        if (Targeted) return;
        Targeted = true;
        await Transform.TweenScale(0, ShrinkSeconds).Finished(_ct);
        Object.Destroy();
    }

    private async Task DestroyAfterDelay()
    {
        await Wait.Seconds(GoneAfterMeal, _ct);
        Object.Destroy();
    }
}
