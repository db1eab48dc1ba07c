/*
 * Holds a list of blocks whose last entry sets the block type. Adding and removing both end in
 * Evaluate, which publishes the type and then sets the switches of the loaded template. A caller
 * gives its block back by disposing it, which leads to RemoveUIBlock. The list and the published
 * type do not need the template, so blocks still count when loading it has failed.
 */
namespace Quandrel.Application.UIBlocker;

using System.Runtime.CompilerServices;
using Quandrel.Runtime;
using R3;

/// <summary>Keeps the blocks in the order taken and switches the blocker object after the newest.</summary>
public sealed class UIBlockerController : IUIBlockerController, IInitializable, IDisposable
{
    private const string KEY_BLOCKER = "UIBlocker";

    private readonly List<UIBlock> _uiBlocks = [];
    private readonly ReactiveProperty<UIBlockType> _currentBlockType = new(UIBlockType.None);
    private AssetInstance? _uiBlockerHandle;
    private UIBlockerBehaviour? _loadedUIBlocker;

    public ReadOnlyReactiveProperty<UIBlockType> CurrentBlockType => _currentBlockType;

    public void Initialize()
    {
        try
        {
            _uiBlockerHandle = Assets.Instantiate(KEY_BLOCKER);
            _loadedUIBlocker = _uiBlockerHandle.Object.Get<UIBlockerBehaviour>();
        }
        catch (Exception error) { Log.Error(error, $"The template \"{KEY_BLOCKER}\""); }

        // Blocks may have been added before the template was there; this brings its switches in
        // line with them.
        Evaluate();
    }

    public IUIBlock AddUIBlock(UIBlockType blockType, [CallerFilePath] string holder = "")
    {
        var block = new UIBlock(this, blockType, Path.GetFileNameWithoutExtension(holder));
        _uiBlocks.Add(block);
        Evaluate();
        return block;
    }

    public void RemoveUIBlock(IUIBlock uiBlock)
    {
        // Compared by reference, so a second dispose of the same block finds nothing to remove.
        _uiBlocks.RemoveAll(block => ReferenceEquals(block, uiBlock));
        Evaluate();
    }

    public void Dispose() => _uiBlockerHandle?.Dispose();

    private void Evaluate()
    {
        // With Overlay and then None held, the type is None; once that None is removed, Overlay
        // decides again.
        var type = _uiBlocks.Count == 0 ? UIBlockType.None : _uiBlocks[^1].BlockType;
        _currentBlockType.Value = type;
        if (_loadedUIBlocker == null) return;
        _loadedUIBlocker.Holder = _uiBlocks.Count == 0 ? "" : _uiBlocks[^1].Holder;
        _loadedUIBlocker.SetBlockerEnabled(type != UIBlockType.None);
        _loadedUIBlocker.SetOverlayEnabled(type == UIBlockType.Overlay);
    }

    private sealed class UIBlock(IUIBlockerController uiBlockerController, UIBlockType blockType, string holder) : IUIBlock
    {
        public UIBlockType BlockType => blockType;

        public string Holder => holder;

        public void Dispose() => uiBlockerController.RemoveUIBlock(this);
    }
}
