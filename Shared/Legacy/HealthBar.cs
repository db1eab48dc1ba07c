using Quandrel.Runtime;

/// <summary>
/// The health of somebody in the world, as a bar over him. What he loses or gains is seen at once, and a second filling catches up with it.
/// </summary>
public sealed class HealthBar : Component
{
    private const string Open = "Open", DamagePreview = "Damage Preview", HealPreview = "Heal Preview";
    private const float CatchUpSeconds = 1, RemovalSeconds = 1;

    public required SliderBar slider, damageSlider;

    /// <summary>None: it stays where it is.</summary>
    public Transform? target;
    public required Animator animator;

    /// <summary>What it showed last.</summary>
    public float previous;

    private readonly StickTo place = new();
    private Tween? catchingUp;

    public void ShowBar() => animator.Set(Open, true);

    public void HideBar() => animator.Set(Open, false);

    public void RemoveBar()
    {
        HideBar();
        Tweens.After(RemovalSeconds, Object.Destroy).For(this);
    }

    /// <summary>Shows what a blow would take.</summary>
    public void PreviewDamage(float amount, float oldHealth, float maxHealth) => Preview(DamagePreview, oldHealth - amount, oldHealth, maxHealth);

    /// <summary>Shows what would be healed.</summary>
    public void PreviewHeal(float amount, float oldHealth, float maxHealth) => Preview(HealPreview, oldHealth, oldHealth + amount, maxHealth);

    public void UpdateBar(float current, float max)
    {
        if (current <= previous) DecreaseHealthBar(previous - current, previous, max);
        else IncreaseHealthBar(current - previous, previous, max);
        previous = current;
    }

    /// <param name="current">What it falls from.</param>
    public void DecreaseHealthBar(float amount, float current, float max) => Change(slider, damageSlider, current, current - amount, max);

    /// <param name="current">What it rises from.</param>
    public void IncreaseHealthBar(float amount, float current, float max) => Change(damageSlider, slider, current, current + amount, max);

    protected override void OnStarted()
    {
        FollowTarget();
        Object.Add(place);
        ShowBar();
    }

    protected override void OnUpdate() => FollowTarget();

    private void FollowTarget() => (place.Target, place.Enabled) = (target, target is not null);

    private void Preview(string name, float left, float behind, float max)
    {
        (slider.Value, damageSlider.Value) = (left / max, behind / max);
        animator.Set(name, true);
    }

    private void Change(SliderBar atOnce, SliderBar later, float from, float to, float max)
    {
        catchingUp?.Kill();
        animator.Set(DamagePreview, false);
        animator.Set(HealPreview, false);
        atOnce.Value = to / max;
        catchingUp = Tweens.Number(from / max, to / max, CatchUpSeconds, value => later.Value = value).Ease(Ease.Linear).For(this);
    }
}
