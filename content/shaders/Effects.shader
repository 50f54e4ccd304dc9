// Particles and meshes of effects. Every extra has a value that switches it on. Colours are multiplied by alpha, so _Glow
// turns any colour into light: 0 covers what is behind, 1 only adds to it. _TimeFlag is the speed of what moves by itself.
queue 3000
texture _MainTex white
color _MainColor 1 1 1 1
float _MainIntentiy 1
vector _UVAnimationParas 0 0 0 0
float _Glow 0
float _TimeFlag 1
vector _T 0 0 0 0
vector _ClipRect 0 -1 -1 1

// 1 lets light lie over the ground at height 0, where that would cut it off in a straight line.
float _OverGround 0

// A round light in place of the main picture: software renderers work it out in half the time that reading takes.
keyword _ROUND when _Round
float _Round 0

// A second picture: 0 multiplies, 1 adds.
keyword _SECOND when _SecondIntentiy
texture _SecondTex white
color _SecondColor 1 1 1 1
float _SecondIntentiy 0
float _SecBlendMode 0
vector _SecTexUVAnimParas 0 0 0 0

// What is dark in the red of the mask vanishes, and takes the ramp's colour before.
keyword _MASK when _MaskPower
texture _MaskTex white
color _MaskRampColor 1 1 1 0
float _MaskPower 0
vector _MaskUVAnimation 0 0 0 0

// What is darker than the threshold is gone, and its edge shines.
keyword _DISSOLVE when _DissolveThreshold
texture _DissolveTex grey
color _DissolveColor 1 1 1 1
float _DissolveThreshold 0

// Light where the surface turns away.
keyword _RIM when _RimIntensity
color _RimColor 1 1 1 1
float _RimIntensity 0

// Shows what is behind, shifted by the red and green of the main picture.
keyword _DISTORT when _AirDistortionBumpScale
texture _CustomGrabTexture clear
float _AirDistortionBumpScale 0
float _AirDistortionTint 0

[pass]
blend over
depth test

[vertex]
out vec4 mainTint;
void main() {
    vec3 at = worldCorner();
    placeAt(at);
    // As near as the ground that it is seen against. Cameras without depth show no ground.
    vec4 start = toPicture * vec4(eye.xyz, 1);
    gl_Position.z += _OverGround * (1 - start.w) * start.z * max(0, 0.03 - at.y) / max(eye.y, 0.1);
    pictureAt += _UVAnimationParas.xy * _T.y * _TimeFlag;
    mainTint = tint * multiplied(_MainColor) * vec4(vec3(_MainIntentiy), min(_MainIntentiy, 1));
}

[fragment]
in vec4 mainTint;
void main() {
    float time = _T.y * _TimeFlag;
#ifdef _ROUND
    float away = length(uv0.xy * 2 - 1);
    vec4 main = vec4(max(0, max(1 - 1.857 * away, 0.5385 - 0.5385 * away)));
#else
    vec4 main = picture();
#endif
    vec4 color = main * mainTint;
#ifdef _SECOND
    vec4 second = texture(_SecondTex, uv0.xy * _SecondTexPlace.xy + _SecondTexPlace.zw + _SecTexUVAnimParas.xy * time);
    second *= multiplied(_SecondColor) * _SecondIntentiy;
    color = mix(color * second, color + second, _SecBlendMode);
#endif
#ifdef _MASK
    float mask = texture(_MaskTex, uv0.xy * _MaskTexPlace.xy + _MaskTexPlace.zw + _MaskUVAnimation.xy * time).r;
    color.rgb = mix(color.rgb, _MaskRampColor.rgb * color.a, _MaskRampColor.a * (1 - mask));
    color *= pow(mask, _MaskPower);
#endif
#ifdef _DISSOLVE
    float rest = texture(_DissolveTex, uv0.xy * _DissolveTexPlace.xy + _DissolveTexPlace.zw).r - _DissolveThreshold;
    color.rgb += multiplied(_DissolveColor).rgb * color.a * (1 - smoothstep(0.02, 0.14, rest));
    color *= smoothstep(0, 0.04, rest);
#endif
#ifdef _RIM
    float edge = 1 - abs(dot(normalize(worldNormal), normalize(eye.xyz - worldPoint)));
    color += multiplied(_RimColor) * (_RimIntensity * edge * edge * tint.a);
#endif
#ifdef _DISTORT
    vec2 shift = (main.rg - 0.5 * main.a) * _AirDistortionBumpScale;
    vec3 behind = texture(_CustomGrabTexture, gl_FragCoord.xy * pixels.zw + shift).rgb;
    color.rgb = mix(behind * color.a, color.rgb, _AirDistortionTint);
#endif
    result = vec4(color.rgb, min(color.a, 1) * (1 - _Glow));
}
