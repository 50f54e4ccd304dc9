// What a fragment program finds.
in vec4 tint;               // vertex colour, multiplied by alpha
in vec4 uv0;
in vec2 pictureAt;
in vec4 uv1;
in vec4 uv2;
in vec3 worldPoint;
in vec3 worldNormal;
flat in float grey;
flat in vec4 area;
flat in float layer;
out vec4 result;

// The main texture as it lies on the surface, and at coordinates of one's own: they run from 0 to 1 wherever it is stored.
// The first is cheaper, as its place is worked out for corners instead of pixels.
#ifdef PICTURE_ARRAY
vec4 picture() { return texture(pictures, pictureAt); }
vec4 picture(vec2 at) { return texture(pictures, inPictures(area.xy + at * area.zw, layer)); }
#else
vec4 picture() { return texture(_MainTex, pictureAt); }
vec4 picture(vec2 at) { return texture(_MainTex, at * _MainTexPlace.xy + _MainTexPlace.zw); }
#endif

// Takes the colours away from what belongs to a grey group. Without any, pixels do not pay for it.
#ifdef _GREY_GROUPS
vec4 greyed(vec4 color) { return vec4(mix(color.rgb, vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), grey), color.a); }
#else
vec4 greyed(vec4 color) { return color; }
#endif

vec4 fogged(vec4 color) {
    float depth = (toCamera * vec4(worldPoint, 1)).z;
    float share = fogColor.a * clamp((depth - fogReach.x) * fogReach.y, 0, 1);
    return vec4(mix(color.rgb, fogColor.rgb * color.a, share), color.a);
}
