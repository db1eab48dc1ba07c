namespace Quandrel;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>
/// Health over somebody's head. A blow is seen at once, and a second filling shows for a while what it took; what heals is shown the other way
/// round. Who has none left loses the bar, too.
/// </summary>
public class GenericHealthBar : TwoFillings
{
    public Vector3 _offset = Vector3.UnitY;
    public required SliderBar _slider;
    public required SliderBar _damageSlider;
    public required Animator _animator;
    public required StickTo _place;

    private float _previous;
    private float _maximum;

    protected override (SliderBar Health, SliderBar Trail, Animator Animator) Look => (_slider, _damageSlider, _animator);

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
        var change = Change(_previous, current, _maximum);
        if (current <= _previous && current <= 0) change.OnComplete(RemoveBar);
        _previous = current;
    }
}
