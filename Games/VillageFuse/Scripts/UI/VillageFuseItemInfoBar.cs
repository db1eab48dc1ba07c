namespace Quandrel.VillageFuse;

using Quandrel.Runtime;

/// <summary>How many pieces a stack holds, and how many it takes.</summary>
public sealed class VillageFuseItemInfoBar : Component
{
    public required SliderBar _slider;
    public required Label _text;
    public required Animator _animator;

    public void UpdateUI(int current, int max)
    {
        _slider.Max = max;
        _slider.Value = current;
        _text.Text = $"{current}/{max}";
    }

    public void Expand(bool expand) => _animator.Set("Expand", expand);

    public void Hide(bool hide) => _animator.Set("Hidden", hide);
}
