/*
 * Shows the unsaved notice until IsUnsaved turns false, then swaps it for the saved one for 1.5
 * seconds before Idle ends.
 */
namespace Quandrel.Application.SaveNotices;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Goes when all is saved, and says that, too.</summary>
public sealed class UnsavedUIRoot : UIRoot<UnsavedUIHandle>
{
    private const float SECONDS_OF_RELIEF = 1.5f;

    public required SceneObject _unsaved;
    public required SceneObject _saved;

    /// <summary>
    /// Hidden first, so that the two messages are not seen together.
    /// </summary>
    protected override void Init() => _saved.SetActive(false);

    protected override async Task Idle(CancellationToken ct)
    {
        await Wait.Until(() => !UIHandle.IsUnsaved.CurrentValue, ct);
        _unsaved.SetActive(false);
        _saved.SetActive(true);
        await Wait.Seconds(SECONDS_OF_RELIEF, ct);
    }

    protected override bool HandleAndroidBackButton() => false;
}
