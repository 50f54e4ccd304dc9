using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.util;

namespace zub.ui.ext;

public sealed partial class UIModel
{
    /// <summary>One model that was asked for. Its place can be changed before it arrives.</summary>
    private sealed class SubItem(int id, string? prefab, string weapon, LuaFunction? onload)
    {
        private string? prefab = prefab;
        private ModelUse use;
        private Vector3 pos;
        private Vector3 scale;
        private Quaternion rot;

        public int Id => id;

        public string Weapon => weapon;

        /// <summary>Null before it has arrived, and when somebody else has it now.</summary>
        public Transform? Model => use.Held;

        public Vector3 Pos
        {
            get => Model?.LocalPosition ?? pos;
            set
            {
                pos = value;
                Model?.LocalPosition = value;
            }
        }

        public Vector3 Scale
        {
            get => Model?.LocalScale ?? scale;
            set
            {
                scale = value;
                Model?.LocalScale = value;
            }
        }

        public Quaternion Rot
        {
            get => Model?.LocalRotation ?? rot;
            set
            {
                rot = value;
                Model?.LocalRotation = value;
            }
        }

        /// <summary>Whether this is what a script asks for, which need not name the weapon again.</summary>
        public bool Shows(string path, string weapons) => path == prefab && (weapons.Length == 0 || weapons == weapon);

        /// <summary>There is no such model now; the next call tries again.</summary>
        public void Forget() => prefab = null;

        public void Place(Transform model, Transform parent)
        {
            model.SetParent(parent, keepWorld: false);
            (model.LocalPosition, model.LocalScale, model.LocalRotation) = (pos, scale, rot);
            use = new ModelUse(model);
        }

        public void Tell() => onload?.Run(id, prefab, Model);

        public void Dispose()
        {
            GameObjectUtil.DisposeGameObject(Model?.Object);
            onload?.SafeDispose();
        }
    }
}
