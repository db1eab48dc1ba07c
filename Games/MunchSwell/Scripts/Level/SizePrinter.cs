namespace Quandrel.MunchSwell.Level;

using Quandrel.MunchSwell.Configs;
using Quandrel.Runtime;

/// <summary>For those who build levels: names what lies under the pointer, its size, and who can eat it. It does nothing in the game
/// itself.</summary>
public sealed class SizePrinter : Component
{
    private const int LastLevel = 40;

    public required Func<IMunchSwellLevelConfig> _levelConfig;

    private SceneObject? _lastPrintedObject;

    protected override void OnStarted()
    {
        if (Scenes.Find<MunchSwellLevelEngine>() != null) Remove();
    }

    protected override void OnUpdate()
    {
        var camera = OutputCamera.Main;
        if (camera == null) return;
        var ray = camera.ScreenToRay(Input.Pointer.Position);
        if (!Physics.Raycast(ray.Origin, ray.Direction, out var hit, triggers: true) || hit.Object == _lastPrintedObject) return;
        _lastPrintedObject = hit.Object;
        if (hit.Object.Get<MeshRenderer>() is not { Mesh: { } mesh }) return;
        float size = MunchSwellEdibleBlock.Measure(mesh.Size.Length(), hit.Object.Transform);
        var config = _levelConfig();
        int level = Enumerable.Range(1, LastLevel).FirstOrDefault(level => config.GetPlayerSize(level) >= size);
        Log.Info($"{hit.Object.Name}: size {size:0.00}, eaten from level {level} on");
    }
}
