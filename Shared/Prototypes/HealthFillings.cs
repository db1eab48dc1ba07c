namespace Quandrel.Shared;

using Quandrel.Runtime;

/// <summary>
/// What all bars of health do with their two fillings: a change is seen on one at once, and the other catches up with it. How the bar opens,
/// closes and shows what would come is its animator's.
/// </summary>
/// <param name="bar">Goes with its scene object once it is removed.</param>
/// <param name="trail">Behind the first filling: what a blow has taken is still to be seen there for a while.</param>
public sealed class HealthFillings(Component bar, SliderBar health, SliderBar trail, Animator animator)
{
    private const string Open = "Open", DamagePreview = "Damage Preview", HealPreview = "Heal Preview", Strong = "Strong", Weak = "Weak";
    private const float CatchUpSeconds = 1, RemovalSeconds = 1;

    private Tween? catchingUp;

    public bool IsOpen
    {
        set => animator.Set(Open, value);
    }

    public void Remove()
    {
        IsOpen = false;
        Tweens.After(RemovalSeconds, bar.Object.Destroy).For(bar);
    }

    public void PreviewDamage(float amount, float from, float max, bool weak = false, bool strong = false)
    {
        Preview(DamagePreview, from - amount, from, max);
        if (strong) animator.Set(Strong, true);
        if (weak) animator.Set(Weak, true);
    }

    public void PreviewHeal(float amount, float from, float max) => Preview(HealPreview, from, from + amount, max);

    public void Unselect()
    {
        animator.Set(Strong, false);
        animator.Set(Weak, false);
    }

    /// <returns>Ends when both fillings show the same again.</returns>
    public Tween Change(float from, float to, float max)
    {
        catchingUp?.Kill();
        animator.Set(DamagePreview, false);
        animator.Set(HealPreview, false);
        var (atOnce, later) = to <= from ? (health, trail) : (trail, health);
        atOnce.Value = Share(to, max);
        return catchingUp = Tweens.Number(from, to, CatchUpSeconds, value => later.Value = Share(value, max)).Ease(Ease.Linear).For(bar);
    }

    private static float Share(float amount, float max) => max > 0 ? amount / max : 0;

    private void Preview(string name, float left, float behind, float max)
    {
        (health.Value, trail.Value) = (Share(left, max), Share(behind, max));
        animator.Set(name, true);
    }
}
