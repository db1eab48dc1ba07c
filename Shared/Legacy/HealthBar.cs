using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>
/// The health of somebody in the world, as a bar over him. What he loses or gains is seen at once, and a second filling catches up with it.
/// </summary>
public sealed class HealthBar : TwoFillings
{
    public required SliderBar slider, damageSlider;

    /// <summary>None: it stays where it is.</summary>
    public Transform? target;
    public required Animator animator;

    /// <summary>What it showed last.</summary>
    public float previous;

    private readonly StickTo place = new();

    protected override (SliderBar Health, SliderBar Trail, Animator Animator) Look => (slider, damageSlider, animator);

    public void UpdateBar(float current, float max)
    {
        Change(previous, current, max);
        previous = current;
    }

    /// <param name="current">What it falls from.</param>
    public void DecreaseHealthBar(float amount, float current, float max) => Change(current, current - amount, max);

    /// <param name="current">What it rises from.</param>
    public void IncreaseHealthBar(float amount, float current, float max) => Change(current, current + amount, max);

    protected override void OnStarted()
    {
        FollowTarget();
        Object.Add(place);
        ShowBar();
    }

    protected override void OnUpdate() => FollowTarget();

    private void FollowTarget() => (place.Target, place.Enabled) = (target, target is not null);
}
