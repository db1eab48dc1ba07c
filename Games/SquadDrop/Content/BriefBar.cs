namespace Quandrel.SquadDrop.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Shows somebody's health while he is being struck, and not above a crowd that cheers.</summary>
internal sealed class BriefBar : Component
{
    private const float Seconds = 1.4f, Size = .7f;

    private float health = 1, rest;
    private bool isOpen = true;

    public required GenericHealthBar Bar { get; init; }

    public static SceneObject Build()
    {
        var root = PrototypeScreens.HealthBar(static (health, trace, animator, place) =>
            new GenericHealthBar { _slider = health, _damageSlider = trace, _animator = animator, _place = place });
        root.Transform.LocalScale *= Size;       // or the bars of a crowd hide it
        root.Add(new BriefBar { Bar = root.Require<GenericHealthBar>() });
        return root;
    }

    protected override void OnUpdate()
    {
        rest = Bar._slider.Value == health ? rest + Clock.Delta : 0;
        health = Bar._slider.Value;
        if (rest < Seconds == isOpen) return;
        isOpen = !isOpen;
        if (isOpen) Bar.ShowBar();
        else Bar.HideBar();
    }
}
