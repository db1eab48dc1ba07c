namespace SandBox.Content;

using Quandrel.Runtime;

/// <summary>
/// Says before the row of all kinds that these were found: the bag tells how many are left. It comes with the first of them, and the row moves
/// on to each new kind.
/// </summary>
public sealed class FoundSign : Component
{
    public required SceneObject Sign { get; init; }

    private readonly HashSet<ButtonBlock> known = [];
    private ButtonBlock? newest;

    protected override void OnStarted() => Block.Died += Show;

    protected override void OnDestroyed() => Block.Died -= Show;

    protected override void OnLateUpdate()
    {
        if (newest != null) Object.GetInParents<ScrollView>()!.ScrollTo((RectTransform)newest.Transform);       // by now it has its place in the row
        newest = null;
        if (!UIManager.Exists(out var bar)) return;
        foreach (var kind in bar.blockButtons)
            if (kind.Object.ActiveSelf && known.Add(kind)) newest = kind;
    }

    private void Show(Block block, bool isCollected)
    {
        if (isCollected) Sign.SetActive(true);
    }
}
