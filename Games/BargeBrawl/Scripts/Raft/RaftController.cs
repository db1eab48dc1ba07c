/*
 * Links the raft engine of the loaded scene to steering, camera, haptics and sound.
 * SetupAfterSceneLoad has to run first, because without an engine CreateRaft and
 * FollowRaftWithCamera return none. From then on the engine reports each contact with a resource,
 * and the handler here either lets the raft collect it or makes it dip.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Application.Haptics;
using Quandrel.Application.Sounds;
using Quandrel.Shared.Camera;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;

/// <summary>Connects rafts with whoever steers them, and decides what happens to things that they touch.</summary>
public sealed class RaftController(
    ISceneEnginesController _sceneEnginesController,
    ICameraController _cameraController,
    IHapticsController _hapticsController,
    ISoundsController _soundsController) : IRaftController
{
    private Option<IRaftEngine> _raftEngine;

    public void SetupAfterSceneLoad()
    {
        _raftEngine = _sceneEnginesController.GetEngineAtSceneRoot<IRaftEngine>();
        // An option is looped over like a list of at most one, so without an engine nothing is
        // subscribed.
        foreach (var engine in _raftEngine) engine.ResourceCollision += OnResourceCollision;
    }

    public Option<IRaft> CreateRaft(IRaftNavigator navigator, Vector2 startPosition) => _raftEngine.Map(engine =>
    {
        var raft = engine.CreateRaft(startPosition);
        navigator.Direction.Subscribe(direction => engine.SetRaftDirection(raft, direction));
        return raft;
    });

    public Option<IPushedCameraHandle> FollowRaftWithCamera(IRaft raft) =>
        _raftEngine.Map(engine => engine.ApplyFollowCamera(raft, _cameraController));

    private void OnResourceCollision(IResource resource, IRaft raft)
    {
        // A refused resource gives no haptics and no sound.
        if (!raft.CanCollectResource(resource))
        {
            resource.PushDown();
            return;
        }

        raft.CollectResource(resource);
        _hapticsController.LightFeedback();
        foreach (var pop in _soundsController.DefaultPop) _soundsController.Play(pop, 1, 1, ISoundsController.Source.FX1);
    }
}
