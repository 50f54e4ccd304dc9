using Engine;

namespace zub;

/// <summary>Names the bones by which a model looks around and stands, for models that call them otherwise than usual.</summary>
[Stored]
public sealed class RoleBoneBindings : Component
{
    public Transform? Head;
    public Transform? Neck;

    /// <summary>The bones of the back, the lower one first.</summary>
    public Transform? Spine;
    public Transform? Spine1;

    public Transform? LThigh;
    public Transform? LCalf;
    public Transform? LFoot;
    public Transform? RThigh;
    public Transform? RCalf;
    public Transform? RFoot;
}
