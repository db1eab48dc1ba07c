namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Shows somebody's health while he is being struck, and neither above a crowd that cheers nor across the captain's face.</summary>
internal sealed class BriefBar : Component
{
    private const float Seconds = 1.4f, Size = .7f;

    /// <summary>The captain's head: its middle above his feet, and from there to the rim of his cap.</summary>
    private const float HeadHeight = 1.15f, HeadRadius = .55f;

    private Captain? captain;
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

    protected override void OnStarted() => captain = Scenes.Find<Captain>();

    protected override void OnUpdate()
    {
        rest = Bar._slider.Value == health ? rest + Clock.Delta : 0;
        health = Bar._slider.Value;
        if (health <= 0) Transform.LocalScale = default;        // an empty bar tells nothing, and lies across those who have won
        if ((rest < Seconds && health > 0 && !HidesCaptain()) == isOpen) return;
        isOpen = !isOpen;
        if (isOpen) Bar.ShowBar();
        else Bar.HideBar();
    }

    private bool HidesCaptain()
    {
        if (captain == null) return false;
        var head = captain.Transform.Position + Vector3.UnitY * HeadHeight;
        Vector3 middle = Stage.Current.CurvedScreenPoint(head), top = Stage.Current.CurvedScreenPoint(head + Vector3.UnitY * HeadRadius);
        return ((RectTransform)Bar.Transform).ScreenRect.Grow(MathF.Abs(top.Y - middle.Y)).Contains(new(middle.X, middle.Y));
    }
}
