/*
 * Carries animated numbers from public fields into materials and sends only those that have
 * changed. Two static tables pair shader properties with fields, one table for each material, and
 * an entry's index also finds the value last sent in the array that belongs to the table. When the
 * component starts, values flow from the materials into the fields and arrays. After that they
 * flow the other way: each frame reads the fields, compares them with the arrays and writes the
 * differences. A material that was not found stays null, and its half of the work is skipped.
 */
using System.Numerics;
using Engine;

/// <summary>
/// On a mesh of an effect: lets clips move the values of its first two materials that have the effects' shader. They move the
/// fields here, whose names end with the material's number, and the materials follow.
/// </summary>
public sealed class EffectShaderMatListAniParam : Component
{
    private const string ShaderName = "Effects";

    /// <summary>
    /// One table serves all instances, since its delegates get the component as an argument and
    /// hold nothing of their own. A new property needs a field and an entry here, and the same
    /// again in the second table; the arrays of shown values take their size from the tables. Plain
    /// numbers travel in X: a field of 0.5 is read as (0.5, 0, 0, 0), and only X comes back.
    /// </summary>
    private static readonly Link[] firstLinks =
    [
        new("_MainColor", at => at._MainColor_1, (at, value) => at._MainColor_1 = value),
        new("_SecondColor", at => at._SecondColor_1, (at, value) => at._SecondColor_1 = value),
        new("_RimColor", at => at._RimColor_1, (at, value) => at._RimColor_1 = value),
        new("_MaskRampColor", at => at._MaskRampColor_1, (at, value) => at._MaskRampColor_1 = value),
        new("_DissolveColor", at => at._DissolveColor_1, (at, value) => at._DissolveColor_1 = value),
        new("_SecTexUVAnimParas", at => at._SecTexUVAnimParas_1, (at, value) => at._SecTexUVAnimParas_1 = value),
        new("_UVAnimationParas", at => at._UVAnimationParas_1, (at, value) => at._UVAnimationParas_1 = value),
        new("_MaskUVAnimation", at => at._MaskUVAnimation_1, (at, value) => at._MaskUVAnimation_1 = value),
        new("_ClipRect", at => at._ClipRect_1, (at, value) => at._ClipRect_1 = value),
        new("_MainIntentiy", at => new Vector4(at._MainIntentiy_1, 0, 0, 0), (at, value) => at._MainIntentiy_1 = value.X),
        new("_SecondIntentiy", at => new Vector4(at._SecondIntentiy_1, 0, 0, 0), (at, value) => at._SecondIntentiy_1 = value.X),
        new("_RimIntensity", at => new Vector4(at._RimIntensity_1, 0, 0, 0), (at, value) => at._RimIntensity_1 = value.X),
        new("_MaskPower", at => new Vector4(at._MaskPower_1, 0, 0, 0), (at, value) => at._MaskPower_1 = value.X),
        new("_DissolveThreshold", at => new Vector4(at._DissolveThreshold_1, 0, 0, 0), (at, value) => at._DissolveThreshold_1 = value.X),
        new("_AirDistortionBumpScale", at => new Vector4(at._AirDistortionBumpScale_1, 0, 0, 0), (at, value) => at._AirDistortionBumpScale_1 = value.X),
        new("_TimeFlag", at => new Vector4(at._TimeFlag_1, 0, 0, 0), (at, value) => at._TimeFlag_1 = value.X),
        new("_SecBlendMode", at => new Vector4(at._SecBlendMode_1, 0, 0, 0), (at, value) => at._SecBlendMode_1 = value.X),
        new("_AirDistortionTint", at => new Vector4(at._AirDistortionTint_1, 0, 0, 0), (at, value) => at._AirDistortionTint_1 = value.X),
    ];

    /// <summary>
    /// Differs from the first table only in the fields it reaches, those ending in 2. An entry that
    /// reached a field ending in 1 by mistake would let the two materials overwrite each other's
    /// values.
    /// </summary>
    private static readonly Link[] secondLinks =
    [
        new("_MainColor", at => at._MainColor_2, (at, value) => at._MainColor_2 = value),
        new("_SecondColor", at => at._SecondColor_2, (at, value) => at._SecondColor_2 = value),
        new("_RimColor", at => at._RimColor_2, (at, value) => at._RimColor_2 = value),
        new("_MaskRampColor", at => at._MaskRampColor_2, (at, value) => at._MaskRampColor_2 = value),
        new("_DissolveColor", at => at._DissolveColor_2, (at, value) => at._DissolveColor_2 = value),
        new("_SecTexUVAnimParas", at => at._SecTexUVAnimParas_2, (at, value) => at._SecTexUVAnimParas_2 = value),
        new("_UVAnimationParas", at => at._UVAnimationParas_2, (at, value) => at._UVAnimationParas_2 = value),
        new("_MaskUVAnimation", at => at._MaskUVAnimation_2, (at, value) => at._MaskUVAnimation_2 = value),
        new("_ClipRect", at => at._ClipRect_2, (at, value) => at._ClipRect_2 = value),
        new("_MainIntentiy", at => new Vector4(at._MainIntentiy_2, 0, 0, 0), (at, value) => at._MainIntentiy_2 = value.X),
        new("_SecondIntentiy", at => new Vector4(at._SecondIntentiy_2, 0, 0, 0), (at, value) => at._SecondIntentiy_2 = value.X),
        new("_RimIntensity", at => new Vector4(at._RimIntensity_2, 0, 0, 0), (at, value) => at._RimIntensity_2 = value.X),
        new("_MaskPower", at => new Vector4(at._MaskPower_2, 0, 0, 0), (at, value) => at._MaskPower_2 = value.X),
        new("_DissolveThreshold", at => new Vector4(at._DissolveThreshold_2, 0, 0, 0), (at, value) => at._DissolveThreshold_2 = value.X),
        new("_AirDistortionBumpScale", at => new Vector4(at._AirDistortionBumpScale_2, 0, 0, 0), (at, value) => at._AirDistortionBumpScale_2 = value.X),
        new("_TimeFlag", at => new Vector4(at._TimeFlag_2, 0, 0, 0), (at, value) => at._TimeFlag_2 = value.X),
        new("_SecBlendMode", at => new Vector4(at._SecBlendMode_2, 0, 0, 0), (at, value) => at._SecBlendMode_2 = value.X),
        new("_AirDistortionTint", at => new Vector4(at._AirDistortionTint_2, 0, 0, 0), (at, value) => at._AirDistortionTint_2 = value.X),
    ];

    public Color _MainColor_1, _SecondColor_1, _RimColor_1, _MaskRampColor_1, _DissolveColor_1;
    public Vector4 _SecTexUVAnimParas_1, _UVAnimationParas_1, _MaskUVAnimation_1, _ClipRect_1;
    public float _MainIntentiy_1, _SecondIntentiy_1, _RimIntensity_1, _MaskPower_1, _DissolveThreshold_1, _AirDistortionBumpScale_1, _TimeFlag_1, _SecBlendMode_1, _AirDistortionTint_1;
    public Color _MainColor_2, _SecondColor_2, _RimColor_2, _MaskRampColor_2, _DissolveColor_2;
    public Vector4 _SecTexUVAnimParas_2, _UVAnimationParas_2, _MaskUVAnimation_2, _ClipRect_2;
    public float _MainIntentiy_2, _SecondIntentiy_2, _RimIntensity_2, _MaskPower_2, _DissolveThreshold_2, _AirDistortionBumpScale_2, _TimeFlag_2, _SecBlendMode_2, _AirDistortionTint_2;

    /// <summary>
    /// What the material was last known to hold, by the index of the link. It is compared in place
    /// of the material, so a change made to the material elsewhere goes unnoticed until the field
    /// itself moves.
    /// </summary>
    private readonly Vector4[] firstShown = new Vector4[firstLinks.Length];
    private readonly Vector4[] secondShown = new Vector4[secondLinks.Length];
    private Material? mMeshFirstEffectsMat;
    private Material? mMeshSecondEffectsMat;

    /// <summary>Takes materials of its own, so that two effects of one kind don't move each other.</summary>
    protected override void WhenStarted()
    {
        // The filter comes before the count, so numbers go by order among the matching materials:
        // with one of another shader followed by three matching ones, the second and third in the
        // list become 1 and 2, and the fourth is left alone. Without a renderer the result is
        // null, and the next check ends the start.
        var materials = Object.Get<MeshRenderer>()?.OwnAll.Where(static material => material.Shader.Name == ShaderName).ToList();
        if (materials is not [var first, ..]) return;
        mMeshFirstEffectsMat = first;
        Read(first, firstLinks, firstShown);
        if (materials.Count == 1) return;
        mMeshSecondEffectsMat = materials[1];
        Read(materials[1], secondLinks, secondShown);
    }

    protected override void EachFrame()
    {
        Write(mMeshFirstEffectsMat, firstLinks, firstShown);
        Write(mMeshSecondEffectsMat, secondLinks, secondShown);
    }

    private void Read(Material material, Link[] links, Vector4[] shown)
    {
        // Fills both sides with one value. With the array alone, fields still at zero would count
        // as changes and blank the material in the first frame; with the fields alone, each value
        // other than zero would be sent once for nothing. Whatever the fields held before is lost.
        for (var i = 0; i < links.Length; i++) links[i].Write(this, shown[i] = material.Vector(links[i].Property));
    }

    private void Write(Material? material, Link[] links, Vector4[] shown)
    {
        // Also covers a mesh with fewer than two matching materials, whose field is still null.
        if (!material.Alive()) return;
        for (var i = 0; i < links.Length; i++)
        {
            var value = links[i].Read(this);
            // Remembers the value in the same step as it sends it, so a field that rests costs one
            // comparison a frame and no write.
            if (value != shown[i]) material.Set(links[i].Property, shown[i] = value);
        }
    }

    /// <summary>One property of the shader and its field here.</summary>
    private sealed class Link(string name, Func<EffectShaderMatListAniParam, Vector4> read, Action<EffectShaderMatListAniParam, Vector4> write)
    {
        /// <summary>
        /// Looked up once, when the tables are built, so that frames work with the number and not
        /// the name. The name must match the shader's spelling, odd as some are; correcting one
        /// here alone would ask for a different property.
        /// </summary>
        public int Property { get; } = Shader.PropertyId(name);

        public Func<EffectShaderMatListAniParam, Vector4> Read => read;

        public Action<EffectShaderMatListAniParam, Vector4> Write => write;
    }
}
