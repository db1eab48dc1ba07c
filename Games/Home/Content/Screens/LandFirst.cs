namespace Quandrel.Home.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Home.MainButtons;
using Quandrel.Runtime;

/// <summary>Hangs on the door as long as every game would send a new player back, to buy land.</summary>
internal sealed class LandFirst : Component
{
    private const float LooksEvery = .5f, Wide = 210, High = 56;

    private readonly SceneObject tag = Widgets.Tag(RectTransform.At(Anchor.Bottom, Anchor.Centre, -24, 0, Wide, High), "Land first!", Theme.Treat);
    private float nextLook;

    public required MainButtonsUIRoot Display { get; init; }

    protected override void OnCreated()
    {
        tag.SetActive(false);
        Object.Add(tag);
    }

    protected override void OnUpdate()
    {
        if (Clock.RealTime < nextLook) return;
        nextLook = Clock.RealTime + LooksEvery;
        tag.SetActive(Display.IsWantedAtHome());
    }
}
