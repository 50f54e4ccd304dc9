using Engine;

namespace zub;

/// <summary>Changes the shaders of a unit's model and puts them back: when it burns, glows or flashes from a hit.</summary>
public sealed class RoleRender
{
    public RoleRender(Transform trans, Transform? Weapon, Transform? Weapon2)
    {
    }

    public void ReplaceShader(string shaderName)
    {
    }

    public void RevertShader()
    {
    }

    public void SetColor(Color col)
    {
    }

    public void StartInvincibility()
    {
    }

    public void StartBurnEffect(float maxTime)
    {
    }

    public void PlayHurt(int boss)
    {
    }

    public void EndHurtEffect()
    {
    }

    public void OnDespawn()
    {
    }

    public void Update()
    {
    }
}
