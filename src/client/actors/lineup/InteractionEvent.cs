using System.Numerics;
using Engine;
using zub;
using zub.util;

/// <summary>Lets the player turn a hero that is on show by dragging, and makes him cheer at a double click.</summary>
[Stored("InteractionEvent")]
public sealed class InteractionEvent : Component
{
    /// <summary>Degrees a second for each pixel of a frame's drag.</summary>
    private const int mSpeed = 10;

    private const float DoubleClickSeconds = 0.3f;

    private Camera? mCamera;
    private Animator? mAnimator;
    private Vector3 mFirst;

    /// <summary>When he was pressed, if nothing else has been since.</summary>
    private float lastPress = float.MinValue;

    private bool mIsDown;
    private bool isPlayAnim;

    /// <summary>In which state he was asked to cheer, and how he did it last.</summary>
    private int restingState, cheeringState;

    public void SetCamera(Camera camera) => mCamera = camera;

    protected override void WhenStarted()
    {
        var body = Object.Add<CapsuleCollider>();
        (body.Center, body.Radius, body.Height) = (new Vector3(0, 0.56f, 0), 0.56f, 1.4f);
        mAnimator = Object.Get<Animator>();
    }

    /// <summary>A hidden hero does not hear that the player lets go, and forgets that he was to cheer.</summary>
    protected override void WhenDisabled()
    {
        (mIsDown, isPlayAnim) = (false, false);
        if (mAnimator.Alive()) mAnimator.SetBool("win", false);
    }

    protected override void EachFrame()
    {
        if (Input.Down(0)) Press();
        else if (Input.Up(0)) mIsDown = false;

        if (mIsDown) Transform.Turn(Vector3.UnitY, (mFirst.X - Input.Pointer.X) * mSpeed * Clock.Step);
        mFirst = Input.Pointer;

        // The pose goes on by itself; the wish for it ends once it has begun.
        if (!isPlayAnim || !mAnimator.Alive()) return;
        var state = mAnimator.State(0);
        if (state.FullHash == restingState || state.Time <= 0.01f) return;
        (isPlayAnim, cheeringState) = (false, state.FullHash);
        mAnimator.SetBool("win", false);
    }

    private void Press()
    {
        (mFirst, mIsDown) = (Input.Pointer, IsHeroUnderPointer());
        var isDouble = mIsDown && Clock.Now - lastPress < DoubleClickSeconds;
        lastPress = mIsDown ? Clock.Now : float.MinValue;
        if (!isDouble || isPlayAnim || !mAnimator.Alive() || mAnimator.State(0).FullHash == cheeringState) return;
        (isPlayAnim, restingState) = (true, mAnimator.State(0).FullHash);
        mAnimator.SetBool("win", true);
    }

    private bool IsHeroUnderPointer()
    {
        var camera = mCamera.Alive() ? mCamera : CameraManager.MainCamera;
        if (!camera.Alive()) return false;
        var ray = camera.ScreenRay(Input.Pointer);
        return Physics.Ray(ray.Origin, ray.Direction, out var hit) && hit.Object.Name.StartsWith(ConstantDatas.HERO_MODEL_NAME, StringComparison.Ordinal);
    }
}
