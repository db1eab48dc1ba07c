/*
 * Makes one tag for each raft of the handle, reports through the handle when a higher screen
 * covers it, and idles until cancelled, while the tags follow their rafts by themselves.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Holds a tag for each raft that is there when it opens.</summary>
public sealed class NameTagUIRoot : UIRoot<NameTagUIHandle>
{
    public required Template<BargeBrawlNameTag> _nameTagTemplate;
    public required RectTransform _nameTagContainer;

    protected override void Init()
    {
        // Copied into the handle because its creator holds only that property, not this screen.
        IsBlockedByHigherUI.Subscribe(isBlocked => UIHandle.IsBlockedByHigherUI.Value = isBlocked).RegisterTo(DestroyToken);
        InstantiateNameTag();
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;

    private void InstantiateNameTag()
    {
        // Setup may place the tag at once, so it relies on the transform that OnCreated stores.
        foreach (var raft in UIHandle.Rafts) _nameTagTemplate.Create(_nameTagContainer.Object).Setup(raft, UIHandle.CameraController);
    }
}
