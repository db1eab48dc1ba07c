namespace Quandrel;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Health over somebody's head. A blow is seen at once, and a second filling shows for a while what it took; what heals is shown the other way
/// round.
/// </summary>
public class GenericHealthBar : Component
{
    private const float FILL_SECONDS = 1, REMOVAL_SECONDS = 1;

    public Vector3 _offset = Vector3.UnitY;
    public required SliderBar _slider;
    public required SliderBar _damageSlider;
    public required Animator _animator;
    public required StickTo _place;

    private Routine? _filling;
    private float _previous;
    private float _maximum;

    public void SetUp(Transform trackedTransform, float currentHealth)
    {
        (_place.Target, _place.Offset) = (trackedTransform, _offset);
        _previous = _maximum = currentHealth;
        ShowBar();
    }

    public void SetUp(Transform trackedTransform, float currentHealth, Rgba color)
    {
        if (_slider.Fill != null) _slider.Fill.Colour = color;
        SetUp(trackedTransform, currentHealth);
    }

    public void UpdateBar(float current)
    {
        float from = _previous;
        _previous = current;
        _filling ??= new(this);
        _filling.Start(ct => current <= from ? Decrease(from - current, from, _maximum, ct) : Increase(current - from, from, _maximum, ct));
    }

    public void ShowBar() => _animator.Set("Open", true);

    public void HideBar() => _animator.Set("Open", false);

    public void RemoveBar()
    {
        HideBar();
        Tweens.After(REMOVAL_SECONDS, Object.Destroy).For(Transform);
    }

    /// <summary>What a blow would leave.</summary>
    public void PreviewDamage(float amount, float oldHealth, float maxHealth, bool weak, bool strong)
    {
        Fill(_slider, oldHealth - amount, maxHealth);
        Fill(_damageSlider, oldHealth, maxHealth);
        _animator.Set("Damage Preview", true);
        if (strong) _animator.Set("Strong", true);
        if (weak) _animator.Set("Weak", true);
    }

    public void PreviewHeal(float amount, float oldHealth, float maxHealth)
    {
        Fill(_slider, oldHealth, maxHealth);
        Fill(_damageSlider, oldHealth + amount, maxHealth);
        _animator.Set("Heal Preview", true);
    }

    public void Unselect()
    {
        _animator.Set("Strong", false);
        _animator.Set("Weak", false);
    }

    protected override void OnDestroyed() => Transform.KillTweens();

    private static void Fill(SliderBar bar, float health, float max) => bar.Value = max > 0 ? health / max : 0;

    private async Task Decrease(float amount, float from, float max, CancellationToken ct)
    {
        EndPreviews();
        Fill(_slider, from - amount, max);
        for (float t = 0; t < FILL_SECONDS; t += Clock.Delta)
        {
            Fill(_damageSlider, from - t * amount, max);
            await Wait.NextFrame(ct);
        }

        Fill(_damageSlider, from - amount, max);
        if (from - amount <= 0) RemoveBar();
    }

    private async Task Increase(float amount, float from, float max, CancellationToken ct)
    {
        EndPreviews();
        Fill(_damageSlider, from + amount, max);
        for (float t = 0; t < FILL_SECONDS; t += Clock.Delta)
        {
            Fill(_slider, from + t * amount, max);
            await Wait.NextFrame(ct);
        }

        Fill(_slider, from + amount, max);
    }

    private void EndPreviews()
    {
        _animator.Set("Damage Preview", false);
        _animator.Set("Heal Preview", false);
    }
}
