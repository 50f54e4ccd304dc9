using System.Numerics;
using Engine;
using zub;
using zub.game.service.ModelRes;
using zub.util;

namespace uiext;

public sealed partial class UIEffectLayer
{
    public enum EffectStatus
    {
        LOADING,
        NORMAL,

        /// <summary>Given up, perhaps on its way.</summary>
        DELETED,
    }

    /// <summary>One request. Effects and lists are used again and again; what has a new owner is no longer touched.</summary>
    private sealed class EffectItem(Vector3 offset, Vector3 scale, Quaternion rot, LuaFunction? onload)
    {
        /// <summary>The way from the part towards the camera, in the interface's units.</summary>
        private const float InFront = 50;

        private static readonly int[] layersOfInterface = [InInterface, 6];

        private LuaFunction? onload = onload;
        private Canvas? canvas;
        private (int Order, int Layer)? shown;
        private ModelUse arrived;

        public uint id { get; set; }

        public string pName { get; set; } = "";

        public EffectStatus status { get; private set; }

        public Vector3 offset { get; set; } = offset;

        public ModelUse? target { get; set; }

        /// <summary>The effect, once it has arrived and as long as it is this request's.</summary>
        public SceneObject? go => status == EffectStatus.NORMAL ? arrived.Held?.Object : null;

        /// <summary>The weapons of a role.</summary>
        public string? weapon { get; init; }

        /// <summary>Only loaded ahead.</summary>
        public bool isForPool { get; init; }

        public bool bBelow { get; init; }

        public bool changeLayer { get; init; } = true;

        public float destroytime { get; init; }

        public bool effectClip { get; init; }

        public SceneObject? effectMaskGo { get; init; }

        public void Arrive(SceneObject effect) => (arrived, status) = (new ModelUse(effect.Transform), EffectStatus.NORMAL);

        public void Place(SceneObject effect)
        {
            var part = target!.Value.Target;
            effect.Transform.SetParent(part, keepWorld: false);
            (effect.Transform.LocalRotation, effect.Transform.LocalScale) = (rot, scale);
            effect.Transform.LocalPosition = offset - new Vector3(0, 0, InFront);
            if (destroytime > 0)
            {
                var end = effect.GetOrAddComponent<DestroyEffect>();
                (end.id, end.time) = (id, destroytime);
            }
            UIEffectClip.Set(effect, effectClip, effectMaskGo);
            canvas = changeLayer ? part.Object.GetUp<Canvas>() : null;
            if (canvas == null) return;
            FollowCanvas();
            if (layersOfInterface.Contains(part.Object.Layer)) GameObjectUtil.ChangeObjLayer(effect.Transform, part.Object.Layer);
        }

        /// <summary>Dialogs change their place in the drawing order.</summary>
        public void FollowCanvas()
        {
            if (!canvas.Alive() || shown == OrderNow()) return;
            shown = OrderNow();
            DrawWithCanvas(go!);
        }

        public void DrawWithCanvas(SceneObject part)
        {
            if (!canvas.Alive()) return;
            var (order, layer) = OrderNow();
            GameObjectUtil.ChangeObjSorting(part, order, layer);
        }

        /// <summary>Scripts hear once of each effect, while it is there.</summary>
        public void TellScript()
        {
            if (go != null && target is { } part) onload?.Run(part.Target.Object, go);
            else if (go != null) onload?.Run(go);
            Release();
        }

        /// <summary>What is still on its way goes back when it arrives, and no script hears of it.</summary>
        public void End()
        {
            status = EffectStatus.DELETED;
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
            return (sorted.SortingOrder + (bBelow ? -1 : 1), sorted.SortingLayer);
        }
    }
}
