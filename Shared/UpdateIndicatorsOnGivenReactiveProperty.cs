/*
 * Lights as many marks as the level says and swaps other objects at the top level, on each value
 * of a property or on a direct call.
 */
namespace Quandrel.Shared;

using Quandrel.Runtime;
using R3;

/// <summary>Shows a level as a row of lit marks.</summary>
public sealed class UpdateIndicatorsOnGivenReactiveProperty : Component
{
    public required SceneObject[] _levelIndicators;
    public SceneObject[] _maxLevelTexts = [];
    public SceneObject[] _onMaxLevelDisabledObjects = [];

    public void Setup(ReadOnlyReactiveProperty<int> level) => level.Subscribe(UpdateLevel).RegisterTo(DestroyToken);

    public void UpdateLevel(int level)
    {
        if (level < 0) return;
        // With 5 marks, level 3 lights indexes 0 to 2; a negative level has already returned and
        // changes nothing.
        for (int i = 0; i < _levelIndicators.Length; i++) _levelIndicators[i].SetActive(i < level);
        bool isAtMaximum = level == _levelIndicators.Length;
        foreach (var text in _maxLevelTexts) text.SetActive(isAtMaximum);
        foreach (var item in _onMaxLevelDisabledObjects) item.SetActive(!isAtMaximum);
    }
}
