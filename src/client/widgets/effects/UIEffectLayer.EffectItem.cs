using System.Numerics;
using Engine;
using zub;
using zub.game.service.ModelRes;
using zub.util;

namespace uiext;

public sealed partial class UIEffectLayer
{
    /// <summary>One request. Effects and lists are used again and again; what has a new owner is no longer touched.</summary>
    private sealed class EffectItem(Vector3 offset, Vector3 scale, Quaternion rot, LuaFunction? onload)
    {
        /// <summary>The way from the part towards the camera, in the interface's units.</summary>
        private const float InFront = 50;

        private static readonly int[] layersOfInterface = [InInterface, 6];

        private LuaFunction? onload = onload;
        private Canvas? canvas;
        private int order;
        private int sortingLayer;

        public uint Id { get; set; }

        public string Name { get; set; } = "";

        public Vector3 Offset { get; set; } = offset;

        public ModelUse? Target { get; set; }

        /// <summary>Set when it has arrived.</summary>
        public ModelUse? Effect { get; set; }

        public string? Weapon { get; init; }

        public bool IsForPool { get; init; }

        public bool IsBelow { get; init; }

        public bool ChangesLayer { get; init; } = true;

        public float EndsAfter { get; init; }

        public bool IsClipped { get; init; }

        public SceneObject? Mask { get; init; }

        public bool HasEnded { get; private set; }

        public SceneObject? Object => Effect is { GoesOn: true } effect ? effect.Target.Object : null;

        public void Place(SceneObject effect)
        {
            var target = Target!.Value.Target;
            effect.Transform.SetParent(target, keepWorld: false);
            (effect.Transform.LocalRotation, effect.Transform.LocalScale) = (rot, scale);
            effect.Transform.LocalPosition = Offset - new Vector3(0, 0, InFront);
            if (EndsAfter > 0)
            {
                var end = effect.GetOrAddComponent<DestroyEffect>();
                (end.id, end.time) = (Id, EndsAfter);
            }
            UIEffectClip.Set(effect, IsClipped, Mask);
            canvas = ChangesLayer ? target.Object.GetUp<Canvas>() : null;
            if (canvas == null) return;
            DrawWithCanvas(effect);
            if (layersOfInterface.Contains(target.Object.Layer)) GameObjectUtil.ChangeObjLayer(effect.Transform, target.Object.Layer);
        }

        /// <summary>Dialogs change their place in the drawing order.</summary>
        public void FollowCanvas()
        {
            if (canvas.Alive() && (order, sortingLayer) != OrderNow()) DrawWithCanvas(Object!);
        }

        public void DrawWithCanvas(SceneObject part)
        {
            if (!canvas.Alive()) return;
            (order, sortingLayer) = OrderNow();
            GameObjectUtil.ChangeObjSorting(part, order, sortingLayer);
        }

        /// <summary>Scripts hear once of each effect, while it is there.</summary>
        public void TellScript()
        {
            if (Object is { } effect && onload.Alive())
            {
                try
                {
                    if (Target is { } target) onload.Run(target.Target.Object, effect);
                    else onload.Run(effect);
                }
                catch (LuaError failure)
                {
                    LoggerHelper.Error($"effect {Name}: {failure.Message}", true);
                }
            }
            Release();
        }

        /// <summary>What is still on its way goes back when it arrives, and no script hears of it.</summary>
        public void End()
        {
            HasEnded = true;
            Release();
        }

        private void Release()
        {
            onload?.SafeDispose();
            onload = null;
        }

        private (int Order, int Layer) OrderNow()
        {
            var sorted = canvas!.SortedBy;
            return (sorted.SortingOrder + (IsBelow ? -1 : 1), sorted.SortingLayer);
        }
    }
}
