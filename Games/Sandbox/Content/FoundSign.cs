namespace SandBox.Content;

using Quandrel.Runtime;

/// <summary>Says before the row of all kinds that these were found: the bag tells how many are left. It comes with the first of them.</summary>
public sealed class FoundSign : Component
{
    public const string Sign = "Found Sign";

    protected override void OnStarted() => Block.Died += Show;

    protected override void OnDestroyed() => Block.Died -= Show;

    private void Show(Block block, bool isCollected)
    {
        if (isCollected) Object.Find(Sign)!.SetActive(true);
    }
}
