namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;

/// <summary>A made-up name with a flag, which floats over a raft and goes down with it.</summary>
public sealed class BargeBrawlNameTag : Component
{
    public required Label _nameText;
    public required Image _flagImage;
    public required Sprite[] _flagList;
    public required string[] _nameList;

    /// <summary>From the raft on the water.</summary>
    public Vector3 _offset = new(0, 2, 0);

    private RectTransform _rectTransform = null!;

    public void Setup(IRaft raft, ICameraController cameraController)
    {
        _nameText.Text = _nameList[Dice.Next(_nameList.Length)];
        _flagImage.Sprite = _flagList[Dice.Next(_flagList.Length)];
        UpdateNameTagPosition(raft, cameraController, DestroyToken).Forget();
        raft.RaftDestroyed += DestroyNameTag;
    }

    protected override void OnCreated() => _rectTransform = (RectTransform)Transform;

    /// <summary>When the cameras have moved, so that it keeps still over its raft.</summary>
    private async Task UpdateNameTagPosition(IRaft raft, ICameraController cameraController, CancellationToken ct)
    {
        while (!raft.IsDestroyed)
        {
            foreach (var camera in cameraController.EngineCamera)
                if (camera.IsAlive()) Place(camera, new Vector3(raft.Position.X, 0, raft.Position.Y) + _offset);
            await Wait.EndOfFrame(ct);
        }
    }

    private void Place(OutputCamera camera, Vector3 point)
    {
        var seen = camera.WorldToScreen(point);
        _rectTransform.Position = new(seen.X, seen.Y, 0);
        _rectTransform.LocalScale = new(seen.Z > 0 ? 1 : 0);        // what is behind the camera would be mirrored into the picture
    }

    private void DestroyNameTag()
    {
        if (this != null) Object.Destroy();
    }
}
