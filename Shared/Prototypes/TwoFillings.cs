namespace Quandrel.Shared;

using Quandrel.Runtime;

/// <summary>
/// A bar of health with two fillings: a change is seen on one at once, and the other catches up with it. How the bar opens, closes and shows what
/// would come is its animator's.
/// </summary>
public abstract class TwoFillings : Component
{
    private const string Open = "Open", DamagePreview = "Damage Preview", HealPreview = "Heal Preview", Strong = "Strong", Weak = "Weak";
    private const float CatchUpSeconds = 1, RemovalSeconds = 1;

    private Tween? catchingUp;

    /// <summary>The trail lies behind the health: what a blow has taken is still to be seen there for a while.</summary>
    protected abstract (SliderBar Health, SliderBar Trail, Animator Animator) Look { get; }

    public void ShowBar() => Look.Animator.Set(Open, true);

    public void HideBar() => Look.Animator.Set(Open, false);

    public void RemoveBar()
    {
        HideBar();
        Tweens.After(RemovalSeconds, Object.Destroy).For(this);
    }

    /// <summary>Shows what a blow would take.</summary>
    public void PreviewDamage(float amount, float oldHealth, float maxHealth, bool weak = false, bool strong = false)
    {
        Preview(DamagePreview, oldHealth - amount, oldHealth, maxHealth);
        if (strong) Look.Animator.Set(Strong, true);
        if (weak) Look.Animator.Set(Weak, true);
    }

    /// <summary>Shows what would be healed.</summary>
    public void PreviewHeal(float amount, float oldHealth, float maxHealth) => Preview(HealPreview, oldHealth, oldHealth + amount, maxHealth);

    public void Unselect()
    {
        Look.Animator.Set(Strong, false);
        Look.Animator.Set(Weak, false);
    }

    /// <returns>Ends when both fillings show the same again.</returns>
    protected Tween Change(float from, float to, float max)
    {
        catchingUp?.Kill();
        Look.Animator.Set(DamagePreview, false);
        Look.Animator.Set(HealPreview, false);
        var (atOnce, later) = to <= from ? (Look.Health, Look.Trail) : (Look.Trail, Look.Health);
        atOnce.Value = Share(to, max);
        return catchingUp = Tweens.Number(from, to, CatchUpSeconds, value => later.Value = Share(value, max)).Ease(Ease.Linear).For(this);
    }

    private static float Share(float amount, float max) => max > 0 ? amount / max : 0;

    private void Preview(string name, float left, float behind, float max)
    {
        (Look.Health.Value, Look.Trail.Value) = (Share(left, max), Share(behind, max));
        Look.Animator.Set(name, true);
    }
}
