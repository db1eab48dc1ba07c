namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Home.ChestSlotItems;
using Quandrel.Home.Grid.WaypointableItem;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// Floats over the arrow at the player's feet and shows what it leads to: that lies outside of the picture mostly. Any lower, the arrow, which
/// nothing hides, would lie over it.
/// </summary>
internal sealed class GoalSign : Component
{
    private const float Above = .85f, Size = 68, Inset = 12, Same = .2f;

    private readonly Image sign = new();
    private Vector3? named;

    public required WaypointGuideCompass Compass { get; init; }

    public static SceneObject Build(WaypointGuideCompass compass)
    {
        var sign = new GoalSign { Compass = compass };
        return new("Goal", new Vector3(0, Above, 0))
        {
            new WorldPanel { Nearness = 1 }, sign,
            new SceneObject("Badge", RectTransform.At(Anchor.Centre, 0, 0, Size, Size))
            {
                Looks.Badge(Theme.Paper, Size), new SceneObject("Sign", RectTransform.Fill(Inset, Inset, Inset, Inset)) { sign.sign },
            },
        };
    }

    protected override void OnUpdate()
    {
        if (Compass.Goal is not { } goal || named is { } last && Vector3.Distance(last, goal) < Same) return;
        named = goal;
        sign.Sprite = Scenes.FindAll<ChestSlotGridItemBehavior>().Exists(stand => IsThere(stand.WaypointGuideTarget)) ? "Chest"
            : Scenes.FindAll<WaypointableItemBehaviour>().Exists(portal => IsThere(portal._target)) ? "Games" : "Coin";

        bool IsThere(IWaypointGuideTarget target) => Vector3.Distance(target.Position, goal) < Same;
    }
}
