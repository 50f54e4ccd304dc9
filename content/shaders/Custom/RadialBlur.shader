// Blurs a picture away from one point, which stays sharp.
queue 3000
texture _MainTex white
float _Samples 5
float _Strength 0
vector _Center 0.5 0.5 0 0

[pass]
blend none
depth none

[fragment]
void main() {
    int count = max(int(_Samples), 1);
    vec2 way = (_Center.xy - uv0.xy) * _Strength / count;
    vec4 sum = vec4(0);
    for (int i = 0; i < count; i++) sum += picture(uv0.xy + way * i);
    result = sum / count;
}
