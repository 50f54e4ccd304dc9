// uv0.z = share of the blend colour in uv2; uv1 = colour laid over the result by its alpha.
queue 3000
texture _MainTex white

[pass]
depth none

[fragment]
void main() {
    vec4 color = picture() * tint;
    color.rgb *= mix(vec3(1), uv2.rgb, uv0.z);
    color.rgb = mix(color.rgb, uv1.rgb * color.a, uv1.a);
    result = greyed(color);
}
